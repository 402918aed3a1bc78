import { App } from "@/core/App";
import { BuyFrame } from "@/shop/goods/views/BuyFrame";
import { BID_TOKEN } from "../protocol";

/** Offers to exchange for tokens where they are short. */
export class FamilyBidBuyFrame extends BuyFrame {
  constructor() {
    super("FamilyBidBuyFrame");
  }

  protected override __buyGoodsHandler(): void {
    const price = this.sold && this.termsOf(this.sold).price.find(({ tid }) => tid === BID_TOKEN);
    const isShort = price !== undefined && App.goods.getCountByTId(BID_TOKEN) < price.count * this.selectCount;
    const isOnSale = this.sold !== undefined && this.termsOf(this.sold).maxCount > 0;
    if (isShort && isOnSale && App.familyBid.exchangeBidTid()) return;
    super.__buyGoodsHandler();
  }
}
