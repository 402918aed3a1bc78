/*
 * Links the server's reward and sharing messages to the App models. Pushes are mirrored into the
 * records that PlatformManager and QQMiniManager read, and an event then tells listeners; the
 * static senders return nothing, so a caller learns the outcome from a later push.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PlatformPush, PlatformRequest } from "./protocol";

/** The rewards for what the player does on the host. */
export class PlatformMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Entries merge into the same object: a push of t_2 alone leaves t_1 in place.
    this.mirror(PlatformPush.awards, App.platform.awardsDic, GEvent.PLATFORM_REWARD_UPDATE);
    this.mirror(PlatformPush.shareInfo, App.qqmini.shareInfo, GEvent.QQ_SHARE_INFO_UPDATE);
  }

  static platformAward(type: number): void {
    App.socket.sendArgs(PlatformRequest.award, type);
  }

  static qqShareOption(op: number, uid?: number, time?: number): void {
    App.socket.sendArgs(PlatformRequest.share, op, uid, time);
  }

  static sendTmsReward(followed: number): void {
    App.socket.sendArgs(PlatformRequest.tamsinReward, followed);
  }
}
