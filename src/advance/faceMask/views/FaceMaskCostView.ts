/*
 * Shows what the mask track can take at present and starts the matching requests. `initData` reads
 * food, grade and verdicts afresh from `App.facemask` and runs again on the manager's events, so
 * the view keeps no state of its own. Taps ask the track for a verdict and hand it to `actOn`
 * together with the request.
 */
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { FaceMaskMsgProxy } from "../FaceMaskMsgProxy";
import { gradeRow } from "../FaceMaskTrack";
import { FaceMaskType } from "../protocol";
import { faceMaskCostSkin } from "./FaceMaskCostView.skin";

/** The foot of the masks' grade page: what there is to devour, and the price of a breakthrough once one is due. */
export class FaceMaskCostView extends BaseUI<PartsOf<typeof faceMaskCostSkin>> {
  constructor() {
    super("FaceMaskCostView", faceMaskCostSkin);
  }

  breakThrough(): void {
    actOn(App.facemask.track.breakThrough(), FaceMaskMsgProxy.upGrade);
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.onTap(parts.upgradeBtn, this.__upgradeBtnHandler);
    this.onTap(parts.breakBtn, this.breakThrough);
    // The food is looked up at the tap, not when the handlers are set.
    this.onTap(parts.sourceBtn, () => OutputAlert.showSources(poorestFood()));
    this.refreshOn(App.facemask.events, this.initData);
  }

  protected override initData(): void {
    const { parts } = this;
    const { facemask } = App;
    const { track } = facemask;
    const food = track.food();
    const row = gradeRow(facemask.getGrade());
    parts.foodList.set({ visible: food.length > 0, items: food.map(({ tid, count }) => new GoodsInfo(tid, count)) });
    parts.sourceGroup.visible = food.length === 0;
    // A full mask without food has nothing to do but to break through.
    parts.devourGroup.visible = food.length > 0 || !track.isFull;
    parts.breakGroup.visible = track.isFull;
    parts.topImg.visible = track.isAtTop;
    // Without a row for the grade, the cost line is left as it was.
    if (row) parts.breakCost.cost = costOf(row);
    // The dots ask for the same verdicts as the taps, so a change to the track's rules reaches
    // both.
    showRedPoint(parts.upgradeBtn, track.devour().ok);
    showRedPoint(parts.breakBtn, track.breakThrough().ok);
  }

  private __upgradeBtnHandler(): void {
    const { track } = App.facemask;
    const held = track.food().map(({ tid }) => tid);
    // Food is held by item id, but the request takes son types, so each devour row is matched by
    // the item it costs. If only item 5 is held, just the rows that cost item 5 pass on their
    // `sonType`.
    const kinds = rowsOf(FaceMaskType.devour).filter((row) => held.includes(costOf(row).tid));
    actOn(track.devour(), () => FaceMaskMsgProxy.onekeyDevour(kinds.map(({ sonType }) => sonType)));
  }
}

/**
 * Reads the item from the devour row at 1, and gives 0 if there is no such row.
 */
function poorestFood(): number {
  const row = rowOf(FaceMaskType.devour, 1);
  return row ? costOf(row).tid : 0;
}
