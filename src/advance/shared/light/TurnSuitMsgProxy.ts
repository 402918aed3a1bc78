/*
 * Sends the request to light a card up, and mirrors the pushed grades into `App.ts.suitInfo`, the
 * very object that `getLightGrade` reads.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { TurnSuitPush, TurnSuitRequest } from "../protocol";

export class TurnSuitMsgProxy extends MessageProxy {
  static sendLigntUp(key: number): void {
    App.socket.sendArgs(TurnSuitRequest.lightUp, null, key);
  }

  protected override addEvent(): void {
    this.mirror(TurnSuitPush.info, App.ts.suitInfo, GEvent.TURN_SUIT);
  }
}
