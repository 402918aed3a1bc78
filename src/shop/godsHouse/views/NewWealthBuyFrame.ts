import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { TierBuyFrame } from "@/activity/purchase/views/TierBuyFrame";
import type { BuyTerms } from "@/shop/goods/views/BaseBuyFrame";
import { priceOfTier } from "../rules";
import { limitOfTier } from "./limitOfTier";

/** Buys several pieces of what the gods sell: `App.ui.showPopup("NewWealthBuyFrame", tier)`. */
export class NewWealthBuyFrame extends TierBuyFrame {
  /** Fewer may still be within reach. */
  protected override readonly leavesWhenShort = false;

  constructor() {
    super("NewWealthBuyFrame");
  }

  protected override termsOf(tier: FunnyBagVo): BuyTerms {
    return { ...super.termsOf(tier), limitText: limitOfTier(tier) };
  }

  protected priceOf(tier: FunnyBagVo) {
    return [priceOfTier(tier)];
  }
}
