import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { TierOp } from "@/activity/model/protocol";
import { BaseBuyFrame, type BuyTerms } from "@/shop/goods/views/BaseBuyFrame";
import { goodsOfTier, priceOfTier } from "../rules";
import { limitOfTier } from "./limitOfTier";

/** Buys several pieces of an activity's tier: `App.ui.showPopup("NewWealthBuyFrame", tier)`. */
export class NewWealthBuyFrame extends BaseBuyFrame<FunnyBagVo> {
  constructor() {
    super("NewWealthBuyFrame");
  }

  protected termsOf(tier: FunnyBagVo): BuyTerms {
    return {
      goods: goodsOfTier(tier),
      price: [priceOfTier(tier)],
      maxCount: tier.totalGet - tier.haveGet,
      limitText: limitOfTier(tier),
    };
  }

  protected shopbuy({ id }: FunnyBagVo): void {
    FunnyMsgProxy.sendReceiveReward(id, this.selectCount, { op: TierOp.Buy });
  }
}
