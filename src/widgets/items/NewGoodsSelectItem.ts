import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { countPlateWidth } from "./BaseItemView.skin";
import { selectableCellSkin } from "./goodsCells.skin";

/** A list cell of goods to choose from. It writes its count in full, also a count of 1. */
export class NewGoodsSelectItem extends BaseItemRenderer<GoodsAmount | null, PartsOf<typeof selectableCellSkin>> {
  override elastic = false;

  constructor() {
    super(selectableCellSkin);
  }

  protected override dataChanged(goods: GoodsAmount | null): void {
    const { goodsIcon, countTxt, numBg } = this.parts;
    goodsIcon.data = goods && new GoodsInfo(goods.tid);
    countTxt.text = goods?.count ? String(goods.count) : "";
    numBg.set({ visible: Boolean(goods?.count), width: countPlateWidth(countTxt) });
  }
}
