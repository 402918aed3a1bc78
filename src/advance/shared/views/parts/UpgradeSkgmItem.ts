import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { BaseItemView } from "@/widgets/items/BaseItemView";
import { costOf, rowOf } from "../../rules/upgradeRows";

/** The icon of a card of any system, dark until the card is owned. It takes no taps. */
export class UpgradeSkgmItem extends BaseItemView {
  set info({ mtype, stype }: { mtype: number; stype: number }) {
    const card = rowOf(mtype, stype);
    this.data = card && new GoodsInfo(costOf(card).tid);
    if (App.tool.getUpStarGrade(mtype, stype) > 0) GlobalUtils.deleteMask(this);
    else GlobalUtils.setDarkMask(this);
  }
}
