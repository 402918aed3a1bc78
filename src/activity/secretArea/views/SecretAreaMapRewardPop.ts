/*
 * Lists what the manager has gathered from the boxes, or a hint when there is nothing yet. The
 * list is read from App.sa on opening and again on LOTTERY_SKGM_GOODS, so it can grow while the
 * popup is open.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { hint, spacing } from "@/widgets/theme";

const popSkin = skin("SecretAreaMapRewardPop", () => {
  const rewardList = tileList({ renderer: GoodsItemRenderer, columns: 5, gap: spacing.sm });
  const emptyTxt = hint("secretarea_empty", { textAlign: "center" });
  // Only the list scrolls, once it is taller than 360; the hint stands outside the scroller.
  const frameGroup = popGroup("secretarea_4", emptyTxt, scroller({ maxHeight: 360 }, rewardList));
  return { root: frameGroup, parts: { frameGroup, rewardList, emptyTxt } };
});

/** All that the boxes have held so far. */
export class SecretAreaMapRewardPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("SecretAreaMapRewardPop", popSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.LOTTERY_SKGM_GOODS], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { rewardList, emptyTxt } = this.parts;
    // The array is fetched from App.sa each time because collect replaces it with a new merged
    // one. A reference kept from an earlier call would go stale.
    rewardList.items = GoodsInfo.listOf(App.sa.rewardArr);
    emptyTxt.visible = App.sa.rewardArr.length === 0;
  }
}
