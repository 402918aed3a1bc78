import { NewGoodsSelectItem } from "@/widgets/items/NewGoodsSelectItem";

/** Goods to choose by a tap; held, they show their tip. */
export class TailorMadeItem extends NewGoodsSelectItem {
  protected override initView(): void {
    this.parts.goodsIcon.longTouchShowTips = true;
  }
}
