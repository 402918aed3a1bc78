import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { claimStateOf } from "@/widgets/kit/claimState";
import { DanBattleMsgProxy } from "../DanBattleMsgProxy";
import { danSteps, isStepReached } from "../rules";

const rewardSkin = skin("DanRankRewardPop", () => {
  const stepList = claimList({ height: 600 });
  const frameGroup = popGroup("danbattle20", stepList);
  return { root: frameGroup, parts: { frameGroup, stepList } };
});

/** What the player's best dan and rank have earned, once for each step. */
export class DanRankRewardPop extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  constructor() {
    super("DanRankRewardPop", rewardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.DAN_BATTLE_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { danbattle } = App;
    this.parts.stepList.entries = danSteps().map((step) => {
      const { tid, value1 = 0, p2 = 0, preview = "" } = step;
      return {
        title: Language.getString("danbattle19", Language.getString(`danbattle04_${value1}`), p2),
        rewards: App.fairyroad.prizeOf(preview),
        state: claimStateOf(isStepReached(step, danbattle.danBattleInfo), danbattle.getStepRewardStatus(tid)),
        claim: () => DanBattleMsgProxy.getStepReward(tid),
      };
    });
  }
}
