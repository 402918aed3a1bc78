/*
 * Draws one box of the weekly row from its two targets and the player's best run, and answers taps
 * on it. `updateView` stores the claim state in the button, and `open` later reads it back from
 * there.
 */
import { App } from "@/core/App";
import { previewGoods } from "@/core/goods/goodsList";
import { inPercent } from "@/core/utils/shares";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { BaseProBoxItem } from "@/widgets/rows/BaseProBoxItem";
import { CpPvpMsgProxy } from "../CpPvpMsgProxy";
import { PvpOp } from "../protocol";
import { boxKey, type PvpBox } from "../rules";

/** A box that the victories of the best run open. Until then a tap shows what it holds. */
export class CpPvpBoxItem extends BaseProBoxItem<PvpBox> {
  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.open);
  }

  protected updateView({ lastTarget, curTarget }: PvpBox): void {
    const { boxBtn, hasImg, progressImg, proLab } = this.parts;
    const { max, box } = App.cp.cpPvpInfo;
    const isTaken = isStepClaimed(box, this.itemIndex);
    proLab.text = String(curTarget);
    boxBtn.state = claimStateOf(max >= curTarget, isTaken);
    hasImg.visible = isTaken;
    // The bar measures just the stretch since the previous box: with targets 5 and 10 and a best
    // run of 7, it shows 2 out of 5.
    progressImg.value = inPercent(max - lastTarget, curTarget - lastTarget);
  }

  private open(): void {
    // `itemIndex` counts from 0, while a claim names its box from 1.
    if (this.parts.boxBtn.state === ClaimState.Claimable) CpPvpMsgProxy.sendPvp(PvpOp.Claim, this.itemIndex + 1);
    else void App.ui.showPopup("PreviewFrame", previewGoods(boxKey(this.itemIndex)));
  }
}
