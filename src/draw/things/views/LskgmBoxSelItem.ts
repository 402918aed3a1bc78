/*
 * Shows one goods with a tick box and keeps the choice in App.lottery.selectedArr, which the cells
 * share with the pop around them. A tap that is accepted replaces that array and dispatches
 * LSKGM_BOX_CHOICE, on which the pop redraws its wheel.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { checkBox } from "@/widgets/theme";

export interface BoxChoice {
  info: GoodsInfo;
  /** How many may be chosen. */
  max: number;
}

const selSkin = skin("LskgmBoxSelItem", () => {
  const goodsView = goodsItem({ horizontalCenter: 0, top: 0 });
  const selBox = checkBox({ horizontalCenter: 0, top: 80 });
  return { root: group({ width: 86, height: 118 }, goodsView, selBox), parts: { goodsView, selBox } };
});

/** A goods that may be chosen for the wheel. Its tick is that of the list, however often the cell is drawn anew. */
export class LskgmBoxSelItem extends BaseItemRenderer<BoxChoice, PartsOf<typeof selSkin>> {
  constructor() {
    super(selSkin);
  }

  protected override initEvent(): void {
    this.parts.selBox.on("change", this.toggle, this);
  }

  protected override dataChanged({ info }: BoxChoice): void {
    this.parts.goodsView.data = info;
    this.parts.selBox.selected = App.lottery.selectedArr.includes(info.tid);
  }

  private toggle(): void {
    if (!this.data) return;
    const { info, max } = this.data;
    const { selectedArr } = App.lottery;
    const isChosen = selectedArr.includes(info.tid);
    // With a max of 4 and four goods chosen, a fifth tick is taken back with a tip, and neither
    // the list nor the event is touched. Removing a tick is allowed at the limit too.
    if (!isChosen && selectedArr.length >= max) {
      this.parts.selBox.selected = false;
      showTip("lottery31", max);
      return;
    }
    // New goods go to the end, and the order of the list is the order of the places on the wheel.
    // Taking one out moves the later ones forward by a place. The old array is left unchanged.
    App.lottery.selectedArr = isChosen ? selectedArr.filter((tid) => tid !== info.tid) : [...selectedArr, info.tid];
    // The tick is set from the list, not left as the tap made it, so the two cannot drift apart.
    this.parts.selBox.selected = !isChosen;
    DispatcherManager.dispatch(GEvent.LSKGM_BOX_CHOICE);
  }
}
