/*
 * Fills a before-and-after popup once a dragon or a body has climbed to a new step. FedTrackView
 * opens it from its update handler with the kind, the row and the grade it last showed, while the
 * present grade is read afresh here.
 */
import { stepOf } from "@/advance/shared/rules/curves";
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { fedAttrs } from "../../rules/fedTracks";
import { expOf, type FedKind } from "../FedKind";

/** Announces that a dragon or a body has reached a step, and what that adds. */
export class FedStepPop extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("FedStepPop", stepPopSkin);
  }

  override preData(kind: FedKind, row: UpgradeTemp, gradeBefore: number): void {
    const { parts } = this;
    const grade = kind.grade(row.sonType);
    const step = stepOf(row, grade);
    this.title = Language.getString("advance_stepped_up");
    // The earlier step is taken as one below the present one, not worked out from `gradeBefore`:
    // reaching step 3 reads as 2 to 3.
    parts.beforeLab.text = stepText(step - 1);
    parts.afterLab.text = stepText(step);
    // The old side is counted with no exp, the new side with the exp held now.
    parts.attrs.compare(fedAttrs(row, gradeBefore, 0), fedAttrs(row, grade, expOf(kind, row)));
    parts.skillGroup.visible = false;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }
}
