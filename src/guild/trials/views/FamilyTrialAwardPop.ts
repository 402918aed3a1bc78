/*
 * Shows the player's trial score and a list of the awards it opens, each with its claim button.
 * Every change of the trial counts rebuilds the whole list from App.familyboss.trialInfo and the
 * configured awards. A claim sends a request and changes nothing here; the row takes its new state
 * when the counts are announced again.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { column, group, type PartsOf, skin } from "@/engine";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { figure, hint, insetPanel } from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { TrialOp } from "../protocol";
import { scoreAwards, TRIAL_BANNER } from "../trialBosses";

const BANNER = { width: 432, height: 130, alignSelf: "center", type: TRIAL_BANNER } as const;

const awardSkin = skin("FamilyTrialAwardPop", () => {
  const scoreTxt = figure({ size: 30 });
  // Pinned to all four sides, the list takes its bounds from the 430 high group around it below.
  const steps = claimList({ left: 0, right: 0, top: 0, bottom: 0 });
  const head = insetPanel(column({ align: "center", gap: 2 }, hint("guild_trial_score"), scoreTxt));
  const frameGroup = popGroup("cptrial4", bannerView(BANNER), head, group({ height: 430 }, steps));
  return { root: frameGroup, parts: { frameGroup, scoreTxt, steps } };
});

/** What the player's score of the week has brought. */
export class FamilyTrialAwardPop extends BasePopFrame<PartsOf<typeof awardSkin>> {
  constructor() {
    super("FamilyTrialAwardPop", awardSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FAMILYTRAIL_COUNTINFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { cscore, sas } = App.familyboss.trialInfo;
    this.parts.scoreTxt.text = String(cscore);
    // The claimed mark is looked up by index, so the awards must come in the order that sas uses.
    // With a score of 120, a target of 100 is reached and one of 200 is not.
    this.parts.steps.entries = scoreAwards().map(
      ({ target, goods }, index): ClaimEntry => ({
        title: Language.getString("familyboss57", cscore >= target ? Color.C : Color.D, cscore, target),
        rewards: previewGoods(goods),
        state: claimStateOf(cscore >= target, isStepClaimed(sas, index)),
        // The request names the award by its target score, unlike the claimed mark, which goes by
        // index.
        claim: () => FamilyBossMsgProxy.sendFamilyTrail(TrialOp.Award, target),
      }),
    );
  }
}
