import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { stepMark } from "@/cultivation/legendWeapon/weaponArt";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { NINE_SWORDS } from "../protocol";

/** A sword, and its grade. */
export interface SwordEntry {
  stype: number;
  grade: number;
}

/** The icon of somebody's sword with its step. A tap shows the sword itself. */
export class NineFSwordGoodsItem extends GoodsItemView {
  constructor(private readonly sword: SwordEntry) {
    super("NineFSwordGoodsItem");
    const row = rowOf(NINE_SWORDS, sword.stype);
    this.visible = row !== undefined;
    if (!row) return;
    this.data = new GoodsInfo(Number(row.cost2));
    this.addTypeIcon(stepMark(sword.grade));
  }

  protected override showTips(): void {
    void App.ui.showPopup("NineFSwordChatShowPop", this.sword.stype, this.sword.grade);
  }
}
