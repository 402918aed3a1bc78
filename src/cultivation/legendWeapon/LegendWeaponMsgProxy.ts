/*
 * Carries the legend weapon's traffic in both directions. The static helpers put a `LegendOp` and
 * its arguments into one shared message, and soul raising has a message of its own. For the way
 * back, `addEvent` pairs each push with a record of `App.lw` and with the event that screens and
 * red dots refresh on.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LegendOp, LegendPush, LegendRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    LEGENDWEAPON_MAINIFNO: [];
    LEGENDUPGRADEINFO: [];
    LEGENDWEAPON_UPSTEPINFO: [];
    WEAPONSOULINFO: [];
    LEGENDWEAPON_RENAME: [];
  }
}

export class LegendWeaponMsgProxy extends MessageProxy {
  /** @param mode A `FeedMode`; feeding one item names its count too. */
  static requestUpgrade(mode: number, goods: number[], count?: number): void {
    App.socket.sendArgs(LegendRequest.weapon, LegendOp.Feed, 1, mode, goods, count);
  }

  /** @param op A `LegendOp`. */
  static sendWeaponInfo(op: number, sonType = 1, mode = 0, name: string | null = null): void {
    App.socket.sendArgs(LegendRequest.weapon, op, sonType, mode, name);
  }

  static upWeaponSoulStar(sonType: number): void {
    App.socket.sendArgs(LegendRequest.raiseSoul, null, sonType);
  }

  protected override addEvent(): void {
    const { lwMainInfo, lwGradeInfo, lwStepInfo, weaponSoulInfo } = App.lw.records;
    this.mirror(LegendPush.main, lwMainInfo, GEvent.LEGENDWEAPON_MAINIFNO);
    this.mirror(LegendPush.grade, lwGradeInfo, GEvent.LEGENDUPGRADEINFO);
    this.mirror(LegendPush.step, lwStepInfo, GEvent.LEGENDWEAPON_UPSTEPINFO);
    this.mirror(LegendPush.souls, weaponSoulInfo, GEvent.WEAPONSOULINFO);
    // A rename is paired with the same record as the main push, but has its own event, so a
    // listener can tell the two apart.
    this.mirror(LegendPush.renamed, lwMainInfo, GEvent.LEGENDWEAPON_RENAME);
  }
}
