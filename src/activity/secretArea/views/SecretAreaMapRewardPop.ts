import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { hint, insetPanel } from "@/widgets/theme";

const popSkin = skin("SecretAreaMapRewardPop", () => {
  const rewardList = rewardStrip({ size: 70 });
  const emptyTxt = hint("secretarea_empty", { left: 0, right: 0, top: 60, textAlign: "center" });
  const frameGroup = popGroup(
    "secretarea_4",
    insetPanel({ height: 360 }, scroller({ flex: 1 }, group(rewardList, emptyTxt))),
  );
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
    rewardList.goods = App.sa.rewardArr;
    emptyTxt.visible = App.sa.rewardArr.length === 0;
  }
}
