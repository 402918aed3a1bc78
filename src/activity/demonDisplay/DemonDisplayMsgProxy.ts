/*
 * Carries messages between the client and the server for the demon display. Static methods send
 * requests, and addEvent ties the pushes to the state held in App.dd, which views read after the
 * matching event. Requests change nothing locally; the state moves when a push arrives.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type DemonDefence, type DemonDisplayInfo, DemonOp, DemonPush, DemonRequest, type GrowthOp } from "./protocol";

export class DemonDisplayMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(DemonPush.display, this.onDisplay);
    this.mirror(DemonPush.charge, App.dd.chargeInfo, GEvent.DEMON_DISPALY_CHARGE);
    this.mirror(DemonPush.growth, App.dd.monkeyInfo, GEvent.DEMON_DISPLAY_SIXTH);
    this.listen(DemonPush.defence, this.__demonHandler);
  }

  static sweepFloor(mapId: number): void {
    App.socket.sendArgs(DemonRequest.display, DemonOp.SweepFloor, mapId);
  }

  /** Asks for the edition that follows one which has ended. */
  static refresh(): void {
    App.socket.sendArgs(DemonRequest.display, DemonOp.Refresh);
  }

  static claimReward(tid: number): void {
    App.socket.sendArgs(DemonRequest.display, DemonOp.ClaimReward, tid);
  }

  static reqChargeReward(tid: number): void {
    // The charge request has no operation to name, so null takes that place before the reward's
    // id.
    App.socket.sendArgs(DemonRequest.charge, null, tid);
  }

  static requestMonkeyData(op: GrowthOp, sonType: number): void {
    App.socket.sendArgs(DemonRequest.grow, op, sonType);
  }

  private onDisplay(info: DemonDisplayInfo | undefined): void {
    if (!info) return;
    // The online time is olt plus the time since this mark, so the mark moves when a new olt
    // comes. A push without olt must leave it alone, or the seconds counted since would be lost:
    // 600 told 90 seconds ago reads as 690.
    if (info.olt || App.dd.lastTime === 0) App.dd.lastTime = GApp.timer;
    this.oto(info, App.dd.serverInfo);
    DispatcherManager.dispatch(GEvent.DEMON_DISPLAY);
  }

  /**
   * Both fields are set before the event goes out, since listeners read chapter and round
   * together.
   */
  private __demonHandler(defence: DemonDefence | undefined): void {
    if (!defence) return;
    App.dd.curDefendChapter = defence.c;
    App.dd.curDefendRound = defence.r;
    DispatcherManager.dispatch(GEvent.DEMON_DISPLAY);
  }
}
