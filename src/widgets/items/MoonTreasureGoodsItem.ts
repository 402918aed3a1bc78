import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { claimableCellSkin } from "./goodsCells.skin";

export interface ClaimableGoods {
  item: GoodsInfo;
  haveGet?: boolean;
}

/** A list cell of a reward, dimmed and ticked once it has been claimed. */
export class MoonTreasureGoodsItem extends BaseItemRenderer<ClaimableGoods, PartsOf<typeof claimableCellSkin>> {
  override elastic = false;

  constructor() {
    super(claimableCellSkin);
  }

  protected override dataChanged({ item, haveGet = false }: ClaimableGoods): void {
    this.parts.haveGetImg.visible = haveGet;
    this.parts.goodsItem.set({ data: item, gray: haveGet });
  }
}
