/*
 * Shows the couple's trial score and a list of score stages, each with its progress, rewards and a
 * claim. What is drawn comes from App.cp.trialInfo: updateView rebuilds the whole list at the
 * start and on CP_TRIAL_INFO, and a claimed stage goes through claim to CpTrialMsgProxy. Nothing
 * is marked as claimed here, so a stage changes its look only when the list is redrawn from newer
 * trial info.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, group, type PartsOf, row, skin } from "@/engine";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { figure, hint, insetPanel, spacing } from "@/widgets/theme";
import { closeWithMarriage } from "../../frame/closeWithMarriage";
import { CpTrialMsgProxy } from "../CpTrialMsgProxy";
import { TrialOp } from "../protocol";
import { BIG_REWARD, stageKey, stageScores } from "../rules";

const stagePopSkin = skin("CpTrialStagePop", () => {
  const scoreTxt = figure({ size: 30 });
  const bigItem = goodsItem({ size: 72 });
  const stages = claimList({ left: 0, right: 0, top: 0, bottom: 0 });
  const head = insetPanel(
    row({ gap: spacing.lg, justify: "center" }, bigItem, column({ gap: 2 }, hint("cp_trial_score"), scoreTxt)),
  );
  const frameGroup = popGroup("cptrial4", head, group({ height: 500 }, stages));
  return { root: frameGroup, parts: { frameGroup, scoreTxt, bigItem, stages } };
});

/** What the couple's score of the week brings to each of the two. */
export class CpTrialStagePop extends BasePopFrame<PartsOf<typeof stagePopSkin>> {
  constructor() {
    super("CpTrialStagePop", stagePopSkin);
  }

  protected override initData(): void {
    // Just the first of the goods is shown; with an empty list the item is left without data.
    const [best] = previewGoods(BIG_REWARD);
    if (best) this.parts.bigItem.data = GoodsInfo.of(best);
    closeWithMarriage(this);
    this.refreshOn([GEvent.CP_TRIAL_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { score, mcsr } = App.cp.trialInfo;
    this.parts.scoreTxt.text = String(score);
    // The position in stageScores() is the stage's index. With needed scores of 100 and 200 and a
    // score of 150, stage 0 counts as reached and asks isStepClaimed, while stage 1 passes false
    // twice and never looks at mcsr.
    this.parts.stages.entries = stageScores().map(
      (needed, stage): ClaimEntry => ({
        title: Language.getString("cptrial5", needed),
        progress: [score, needed],
        rewards: previewGoods(stageKey(stage)),
        state: claimStateOf(score >= needed, score >= needed && isStepClaimed(mcsr, stage)),
        claim: () => this.claim(stage, needed),
      }),
    );
  }

  /**
   * Reads the score anew at the tap instead of trusting the one the row was drawn with. Stages
   * count from 0 here and from 1 in the request, so stage 0 is sent as 1.
   */
  private claim(stage: number, needed: number): void {
    if (App.cp.trialInfo.score < needed) showTip("swa6");
    else CpTrialMsgProxy.sendTrial(TrialOp.Claim, stage + 1);
  }
}
