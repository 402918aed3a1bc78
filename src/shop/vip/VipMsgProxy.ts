import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { VipPush } from "./protocol";

/** Keeps the VIP model current. A grade's reward is asked for by `PlayerMsgProxy.sendReceiveVipReward`. */
export class VipMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(VipPush.info, App.vip.info, GEvent.VIP_INFO_UPDATE);
    this.mirror(VipPush.rewards, App.vip.rewards, GEvent.VIP_REWARD_UP);
  }
}
