/*
 * Shows one kind of good with a short count under it, from the id and number its owner passes to
 * show, and greys the icon at zero or less.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { StringUtil } from "@/core/utils/StringUtil";
import { Component, column, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { plainItem } from "@/widgets/items/BaseItemView";
import { ONE_LINE, outlinedText } from "@/widgets/theme";

const SIDE = 72;

const foodSkin = skin("SwordFoodItem", () => {
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const countLab = outlinedText({ ...ONE_LINE, width: 90 });
  return {
    root: column({ width: 90, gap: 2, align: "center", touchThrough: false }, item, countLab),
    parts: { item, countLab },
  };
});

/** An item that a sword can be fed, grey while none is held. */
export class SwordFoodItem extends Component<PartsOf<typeof foodSkin>> {
  /**
   * Stays 0 until show has run; afterwards it tells an owner which good this view stands for.
   */
  tid = 0;

  constructor() {
    super(foodSkin);
  }

  show(tid: number, count: number): void {
    this.tid = tid;
    // The icon is made for a single good, because the number held goes to the label below and only
    // decides the grey here.
    this.parts.item.set({ data: new GoodsInfo(tid, 1), gray: count <= 0 });
    this.parts.countLab.text = StringUtil.formatNumber_4(count);
  }
}

export const swordFood = builder(SwordFoodItem);
