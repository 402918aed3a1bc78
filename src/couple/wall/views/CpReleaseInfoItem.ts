/*
 * Draws one entry of the goods that a gift brings: dataChanged splits the amount into an icon
 * above and a number below.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { column, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE } from "@/widgets/theme";

const releaseItemSkin = skin("CpReleaseInfoItem", () => {
  const goods = goodsItem();
  const countTxt = caption({ ...ONE_LINE, maxWidth: 78 });
  return { root: column({ gap: 2, align: "center" }, goods, countTxt), parts: { goods, countTxt } };
});

/** Something that a betrothal gift brings, with its count beneath. */
export class CpReleaseInfoItem extends BaseItemRenderer<GoodsAmount, PartsOf<typeof releaseItemSkin>> {
  constructor() {
    super(releaseItemSkin);
  }

  protected override dataChanged({ tid, count }: GoodsAmount): void {
    // The icon gets a fixed amount of 1, since the count has its own caption: 20 pieces make a
    // GoodsInfo of 1 with "20" beneath.
    this.parts.goods.data = new GoodsInfo(tid, 1);
    this.parts.countTxt.text = String(count);
  }
}
