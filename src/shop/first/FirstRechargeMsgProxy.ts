/*
 * Carries the first recharge's messages in both directions. The two pushes are mirrored into the
 * objects that App.frcharge holds, and each is announced with its own events; the static methods
 * send the requests for a draw and for the older gift.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FirstChargePush, FirstChargeRequest } from "./protocol";

export class FirstRechargeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { info, firstChargeInfo } = App.frcharge;
    this.mirror(FirstChargePush.draws, info, GEvent.FIRST_RECHARGE);
    // The days since a payment are conditions of packs.
    this.mirror(FirstChargePush.info, firstChargeInfo, GEvent.FIRST_CHARGE_INFO, GEvent.GOODPACKAGE_UPDATE);
  }

  static sendLotty(): void {
    App.socket.sendArgs(FirstChargeRequest.draw, null);
  }

  static sendGetGift(): void {
    App.socket.sendArgs(FirstChargeRequest.gift);
  }
}
