/*
 * Puts an exchange for bid tokens before the normal purchase when tokens are what is short.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { BuyFrame } from "@/shop/goods/views/BuyFrame";
import { BID_TOKEN } from "../protocol";

/** Offers to exchange for tokens where they are short. */
export class FamilyBidBuyFrame extends BuyFrame {
  constructor() {
    super("FamilyBidBuyFrame");
  }

  protected override __buyGoodsHandler(): void {
    if (this.sold && this.termsOf(this.sold).maxCount > 0) {
      const { price } = this.termsOf(this.sold);
      // Finds the first price that the chosen number exceeds: 3 pieces at 20 need 60. With nothing
      // short it is -1, and the purchase goes straight on.
      const short = price.findIndex(({ tid, count }) => App.goods.getCountByTId(tid) < count * this.selectCount);
      if (price[short]?.tid === BID_TOKEN && short === 0 && App.familyBid.exchangeBidTid()) return;
      if (short > 0) showTip("public015");
    }
    super.__buyGoodsHandler();
  }
}
