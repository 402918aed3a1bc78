import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { compactGoodsCellSkin, type GoodsCellParts, goodsCellSkin } from "./goodsCells.skin";

/** A list cell that is one item icon; `null` gives an empty slot. */
export class GoodsItemRenderer extends BaseItemRenderer<GoodsInfo | null, GoodsCellParts> {
  override elastic = false;

  constructor(skin = goodsCellSkin) {
    super(skin);
  }

  protected override dataChanged(goods: GoodsInfo | null): void {
    this.parts.item.data = goods;
  }
}

/** The same, smaller. */
export class GoodsItemRenderer2 extends GoodsItemRenderer {
  constructor() {
    super(compactGoodsCellSkin);
  }
}
