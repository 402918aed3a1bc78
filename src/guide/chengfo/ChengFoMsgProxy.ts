/*
 * Sends reward claims, and ties the track push to the manager's record and the `CHENG_FO` event. A
 * claim changes nothing locally.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ChengFoPush, ChengFoRequest } from "./protocol";

export class ChengFoMsgProxy extends MessageProxy {
  static requestReward(page: number, index: number): void {
    App.socket.sendArgs(ChengFoRequest.reward, null, page, index);
  }

  protected override addEvent(): void {
    // Hands over the very object that the manager's getters read, so the manager must keep that
    // object.
    this.mirror(ChengFoPush.track, App.chengfo.chengFoData, GEvent.CHENG_FO);
  }
}
