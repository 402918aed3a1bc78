import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RankMsgProxy } from "../ranks/RankMsgProxy";
import { RankType } from "../ranks/RankType";
import { FlowerPush, FlowerRequest } from "./protocol";

/** Flowers sent and received. */
export class FlowerMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(FlowerPush.gifts, (gifts) => {
      App.flower.giftInfo = gifts;
      DispatcherManager.dispatch(GEvent.FLOWER_GIFT_INFO);
    });
  }

  /** Both lists change at once, and one of them may lie open beneath. */
  static send(uid: number, tid: number, count: number): void {
    App.socket.sendArgs(FlowerRequest.send, uid, tid, count);
    for (const list of [RankType.FLOWER_SP_RANK, RankType.FLOWER_LT_RANK]) RankMsgProxy.getRankList(list);
  }

  /** The player has looked at the flowers that were received. */
  static seen(): void {
    App.socket.sendArgs(FlowerRequest.seen);
  }
}
