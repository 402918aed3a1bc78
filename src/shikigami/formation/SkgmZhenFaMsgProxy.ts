/*
 * Carries the formations' messages: the push goes into the records of `App.zhenfa`, and the static
 * methods send requests without touching those records.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ZhenFaPush, ZhenFaRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A formation's grade, step or cards. */
    ZHENFA_INFO: [];
  }
}

export class SkgmZhenFaMsgProxy extends MessageProxy {
  /**
   * The record object itself is handed over once, so `App.zhenfa` has to keep that same object for
   * its readers to see the news.
   */
  protected override addEvent(): void {
    this.mirror(ZhenFaPush.info, App.zhenfa.zhenfaInfo, GEvent.ZHENFA_INFO);
  }

  static upGrade(formation: number): void {
    App.socket.sendArgs(ZhenFaRequest.grade, null, formation);
  }

  /** Breaks through to the next step. */
  static upStep(formation: number): void {
    App.socket.sendArgs(ZhenFaRequest.break, null, formation);
  }

  /** @param operation A `ZhenFaOp`. */
  static sendOperation(operation: number, formation: number, place = 0, card = 0): void {
    // Operations that need no place or card send zeros: `sendOperation(ZhenFaOp.Fill, 3)` sends 2,
    // 3, 0, 0.
    App.socket.sendArgs(ZhenFaRequest.operate, operation, formation, place, card);
  }
}
