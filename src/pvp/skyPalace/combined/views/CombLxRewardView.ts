/*
 * Lists the tiers of one festival goal with the time left and a button that claims whatever is
 * due. The tab number given to the constructor selects the tiers throughout, by the `p1` of their
 * condition. Opening the view and later user updates run `updateView`, which reads the activity
 * afresh; `claimAll` just sends requests and leaves the display to the next update.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { tierEntry } from "@/activity/tiers/tierEntry";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, type PartsOf, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { footer, hint, page, primaryButton } from "@/widgets/theme";
import { COMBINED_EVENTS, combinedChecks } from "../redPoints";
import { tiersOfTab } from "../rules";

const rewardSkin = skin("CombLxRewardView", () => {
  const timeTxt = countdown("time_left", { endedKey: "public035", alignSelf: "center" });
  const tierList = claimList();
  const autoBtn = primaryButton("elim5");
  return {
    root: page(FILL, hint("lx56", { textAlign: "center" }), timeTxt, tierList, footer(autoBtn)),
    parts: { timeTxt, tierList, autoBtn },
  };
});

/** One kind of goals of the palace's festival. */
export class CombLxRewardView extends BaseUI<PartsOf<typeof rewardSkin>> {
  constructor(private readonly tab: number) {
    super("CombLxRewardView", rewardSkin);
  }

  protected override initEvent(): void {
    const { autoBtn } = this.parts;
    this.onTap(autoBtn, this.claimAll);
    // The dot and the button's visibility ask the same check, so they agree on when something can
    // be claimed.
    bindRedPoint(autoBtn, () => combinedChecks.checkCombLxRewardTogRed(this.tab), COMBINED_EVENTS);
    this.refreshOn([GEvent.FUNNY_USER_UPDATE], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  /**
   * Looked up on each use and not stored, so an activity that is replaced or gone is noticed at
   * the next refresh.
   */
  private get activity(): FunnyVo | undefined {
    return App.funny.getCombLxRewardVo();
  }

  private updateView(): void {
    showTimeLeft(this.parts.timeTxt, this.activity);
    // The wrapper keeps `map` from passing the index to `tierEntry` as a second argument.
    this.parts.tierList.entries = tiersOfTab(this.activity, this.tab).map((tier) => tierEntry(tier));
    this.parts.autoBtn.visible = combinedChecks.checkCombLxRewardTogRed(this.tab);
  }

  private claimAll(): void {
    // One request goes out per claimable tier: of three tiers with two claimable, two are sent.
    for (const { id, status } of tiersOfTab(this.activity, this.tab)) {
      if (status === TierStatus.Claimable) FunnyMsgProxy.sendReceiveReward(id);
    }
  }
}
