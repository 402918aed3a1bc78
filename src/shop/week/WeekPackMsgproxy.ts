/*
 * Carries the week pack's traffic: pushed state goes into the manager's data under WEEK_PACK, and
 * claims go out.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { WeekPackPush, WeekPackRequest, type WeekTrack } from "./protocol";

export class WeekPackMsgproxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(WeekPackPush.state, App.wp.weekPackData, GEvent.WEEK_PACK);
  }

  /**
   * Changes nothing locally; the claimed bit comes with a state push.
   */
  static requestGetReward(track: WeekTrack, day: number): void {
    App.socket.sendArgs(WeekPackRequest.claim, track, day);
  }
}
