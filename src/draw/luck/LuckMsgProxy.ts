/*
 * Passes pushed luck news on as a game event, and sends claims for rewards and red packets through
 * one shared request, told apart by the operation.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LuckType } from "@/draw/shared/protocol";
import { GiftOp, LuckPush, LuckRequest } from "./protocol";

/** Rewards for drawing much or luckily, and news of others' luck. */
export class LuckMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(LuckPush.news, (news) => DispatcherManager.dispatch(GEvent.LSKGM_BARRAGE, news));
  }

  static getStageReward(op: typeof GiftOp.Stage | typeof GiftOp.Luck, type: number, tid: number): void {
    App.socket.sendArgs(LuckRequest.gift, op, type, tid);
  }

  /**
   * The null fills the place of the gift's tid, so that the news id arrives as the fourth
   * argument.
   */
  static openRedPacket(newsId: number): void {
    App.socket.sendArgs(LuckRequest.gift, GiftOp.RedPacket, LuckType.Gold, null, newsId);
  }
}
