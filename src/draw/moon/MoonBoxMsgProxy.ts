/*
 * Carries the moon box's traffic both ways: pushes from the server are mirrored into the records
 * that `App.mb` holds, and the static senders put requests on `App.socket`. No sender changes
 * those records itself, so the state after a choice or a draw comes from the pushes.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { CostKind } from "@/draw/shared/protocol";
import { PlatformAward, PlatformPush, PlatformRequest } from "@/platform/bridge/protocol";
import { MOON_LUCK, MoonOp, MoonPush, MoonRequest, PanelOp, type TrackReward, type WheelOp } from "./protocol";

export class MoonBoxMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The manager never reassigns these three objects, so the references taken here stay the ones
    // its getters read.
    const { moonBox, timeWheelInfo, platInfo } = App.mb;
    this.mirror(MoonPush.box, moonBox, GEvent.MOON_BOX_INFO);
    this.mirror(MoonPush.wheel, timeWheelInfo, GEvent.TIMEWHEEL_INFO);
    this.mirror(PlatformPush.awards, platInfo, GEvent.MOON_BOX_PLAT);
  }

  static chooseSuit(suit: number): void {
    App.socket.sendArgs(MoonRequest.box, MoonOp.Suit, suit);
  }

  static chooseGrandPrize(index: number): void {
    App.socket.sendArgs(MoonRequest.box, MoonOp.Grand, index);
  }

  static sendMoonBox(kind: CostKind, count: number): void {
    App.socket.sendArgs(MoonRequest.box, MoonOp.Draw, kind, count, MOON_LUCK);
  }

  /** Has the server unlock the suits whose chapter the player has reached. */
  static unlockSuits(): void {
    App.socket.sendArgs(MoonRequest.panel, PanelOp.Unlock);
  }

  static sendMoonBoxVip(reward: TrackReward, packId: number): void {
    App.socket.sendArgs(MoonRequest.reward, reward, packId);
  }

  static getPlatReward(): void {
    App.socket.sendArgs(PlatformRequest.award, PlatformAward.MoonBox);
  }

  static sendTimeWheel(op: (typeof WheelOp)[keyof typeof WheelOp]): void {
    // The request's tuple begins with a null, so the operation has to stay in second place.
    App.socket.sendArgs(MoonRequest.wheel, null, op);
  }
}
