/*
 * Joins the boxes to the socket: today's openings are mirrored into the lottery's daily counts
 * under LOTTERY_COIN_UPDATE, and openings are requested through a static call.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ThingPush, ThingRequest } from "./protocol";

export class ThingMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(ThingPush.today, App.lottery.dailyCounts, GEvent.LOTTERY_COIN_UPDATE);
  }

  static openBox(boxId: number, chosen: readonly number[]): void {
    // The choice is copied because the request is typed with a mutable array, while the parameter
    // is readonly.
    App.socket.sendArgs(ThingRequest.open, boxId, null, null, [...chosen]);
  }
}
