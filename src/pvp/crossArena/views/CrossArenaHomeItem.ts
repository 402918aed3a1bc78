/*
 * Draws one box in the row of victory boxes and answers a tap on it. updateView works out the
 * button's state from the shared season data, and open reads that state back to choose between
 * claiming the box and previewing its prize.
 */
import { App } from "@/core/App";
import { inPercent } from "@/core/utils/shares";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { BaseProBoxItem } from "@/widgets/rows/BaseProBoxItem";
import { CrossArenaMsgProxy } from "../CrossArenaMsgProxy";
import { CrossOp } from "../protocol";
import { winBoxKey } from "../rules";

export interface WinBox {
  lastTarget: number;
  curTarget: number;
}

/** A box that the season's victories open. Until then a tap shows what it holds. */
export class CrossArenaHomeItem extends BaseProBoxItem<WinBox> {
  protected override initEvent(): void {
    this.onTap(this.parts.boxBtn, this.open);
  }

  protected updateView({ lastTarget, curTarget }: WinBox): void {
    const { boxBtn, hasImg, progressImg, proLab } = this.parts;
    const { victory, boxes } = App.crossArena.crossArenaVo;
    // The place in the row serves as the number of the box, both here and in the claim request, so
    // the row must keep the order of the targets.
    const isTaken = isStepClaimed(boxes, this.itemIndex);
    proLab.text = String(curTarget);
    boxBtn.state = claimStateOf(victory >= curTarget, isTaken);
    hasImg.visible = isTaken;
    // Progress counts within the box's own span: with lastTarget 5, curTarget 10 and 8 victories
    // it is the share of 3 in 5.
    progressImg.value = inPercent(victory - lastTarget, curTarget - lastTarget);
  }

  private open(): void {
    if (!this.data) return;
    if (this.parts.boxBtn.state === ClaimState.Claimable) {
      CrossArenaMsgProxy.crossArenaRequest(CrossOp.ClaimBox, this.itemIndex);
    } else void App.ui.showPopup("PreviewFrame", App.fairyroad.prizeOf(winBoxKey(this.data.curTarget)));
  }
}
