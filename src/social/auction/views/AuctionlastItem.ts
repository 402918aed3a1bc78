/*
 * Draws one result of the last auction. The goods part is the same for each result, while
 * `itemStatus` decides whether the buyer and price or the unsold stamp stands beside it.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, type PartsOf, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, rowPlate, spacing, stamp, valueText } from "@/widgets/theme";
import type { AuctionResult } from "../protocol";

const auctionLastItemSkin = skin("AuctionlastItem", () => {
  const item = goodsItem({ size: 64 });
  const nameTxt = qualityLabel();
  const buyerTxt = bodyText();
  const priceTxt = valueText();
  const priceGroup = column({ gap: spacing.xs }, buyerTxt, row({ gap: spacing.xs }, caption("auction31"), priceTxt));
  const unsoldImg = stamp("auction_unsold", "grey");
  const root = rowPlate(item, column({ flex: 1 }, nameTxt), priceGroup, unsoldImg);
  return { root, parts: { item, nameTxt, buyerTxt, priceTxt, priceGroup, unsoldImg } };
});

/** A lot of the last auction: who won it and at what price, or that nobody did. */
export class AuctionlastItem extends BaseItemRenderer<AuctionResult, PartsOf<typeof auctionLastItemSkin>> {
  constructor() {
    super(auctionLastItemSkin);
  }

  /**
   * The name and price are optional in a result, so they default to an empty text and 0 and never
   * show as "undefined".
   */
  protected override dataChanged({ itemId, itemCount, itemStatus, userName = "", itemPrice = 0 }: AuctionResult): void {
    const { item, nameTxt, buyerTxt, priceTxt, priceGroup, unsoldImg } = this.parts;
    // In a result `itemId` is the goods id, so no look into the auction table is needed, unlike
    // for a running lot.
    item.data = new GoodsInfo(itemId, itemCount);
    nameTxt.set({ text: item.data.name, quality: item.data.quality });
    // The two are opposites, so one of them shows: a sold lot has its buyer and price, an unsold
    // one the stamp.
    priceGroup.visible = itemStatus;
    unsoldImg.visible = !itemStatus;
    buyerTxt.text = userName;
    priceTxt.text = String(itemPrice);
  }
}
