/*
 * Shows one box with its own stretch of the progress bar, and on a tap either claims it or
 * previews its goods. The stretch begins where the box before it ends, so the boxes in a row read
 * as one scale.
 */
import { App } from "@/core/App";
import { inPercent } from "@/core/utils/shares";
import { claimStateOf } from "@/widgets/kit/claimState";
import { BaseProBoxItem } from "@/widgets/rows/BaseProBoxItem";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import { TierStatus } from "../../model/protocol";
import { isClaimedOut } from "../../model/rules";

/** A box that the score of the combined activity opens. Until then a tap shows what it holds. */
export class CombScoreBox extends BaseProBoxItem<FunnyBagVo> {
  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.open);
  }

  protected updateView(tier: FunnyBagVo): void {
    const { boxBtn, hasImg, progressImg, proLab } = this.parts;
    const { bagList } = tier.activity;
    // The first box looks up index -1, finds nothing and starts from 0.
    const last = bagList[bagList.indexOf(tier) - 1]?.totalFinish ?? 0;
    const isTaken = isClaimedOut(tier);
    proLab.text = String(tier.totalFinish);
    boxBtn.state = claimStateOf(tier.status === TierStatus.Claimable, isTaken);
    hasImg.visible = isTaken;
    // With boxes at 20 and 50 and a score of 35, the second one shows 35 - 20 = 15 out of 30.
    progressImg.value = inPercent(App.cf.getScore() - last, tier.totalFinish - last);
  }

  private open(): void {
    const tier = this.data;
    if (tier?.status === TierStatus.Claimable) FunnyMsgProxy.sendReceiveReward(tier.id);
    else if (tier) void App.ui.showPopup("PreviewFrame", tier.rewardGoodsList);
  }
}
