/*
 * Fills the shared tip head for goods that need no power line, with a ground chosen by quality.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { tipGround } from "@/core/goods/qualities";
import { Language } from "@/core/text/Language";
import { TipHead } from "./TipHead";

/** The head of the tip of ordinary goods. */
export class BTipHeadInfo extends TipHead {
  constructor() {
    super("BTipHeadInfo");
  }

  set goodsInfo(goods: GoodsInfo) {
    this.showGoods(goods, tipGround(goods.quality));
    // Without a template the icon is already set, but both lines stay as they were.
    if (!goods.templateInfo) return;
    this.kind = Language.getString("413", goods.templateInfo.needgrade || 1);
    this.count = Language.getString("basetip", 1);
  }
}
