/*
 * Sends the claim for the novice award and mirrors the pushed status into App.openxiuxian, which
 * tells the button and the views through OPEN_XIUXIAN_INFO.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { OpenXiuxianPush, OpenXiuxianRequest } from "./protocol";

export class OpenXiuxianMsgProxy extends MessageProxy {
  static sendOpenFunc(): void {
    App.socket.sendArgs(OpenXiuxianRequest.claim);
  }

  protected override addEvent(): void {
    this.mirror(OpenXiuxianPush.status, App.openxiuxian.openStatus, GEvent.OPEN_XIUXIAN_INFO);
  }
}
