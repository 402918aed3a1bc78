import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { NINE_SWORDS } from "../protocol";

/** A sword, and its grade. */
export interface SwordEntry {
  stype: number;
  grade: number;
}

/** The icon of somebody's sword. A tap shows the sword itself. */
export class NineFSwordGoodsItem extends GoodsItemView {
  constructor(private readonly sword: SwordEntry) {
    super("NineFSwordGoodsItem");
    const row = rowOf(NINE_SWORDS, sword.stype);
    this.visible = row !== undefined;
    if (row) this.data = new GoodsInfo(Number(row.cost2), sword.grade);
  }

  protected override showTips(): void {
    void App.ui.showPopup("NineFSwordChatShowPop", this.sword.stype, this.sword.grade);
  }
}
