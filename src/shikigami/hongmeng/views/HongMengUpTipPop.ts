/*
 * Fills a shared step-up skin with the state before and after a hongmeng body's new step, then
 * waits for the button that closes it.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { grownAttrs } from "../../growth/state/grownAttrs";
import { SkgmType } from "../../model/protocol";

/** Announces that a hongmeng body has begun a step, and what that adds. */
export class HongMengUpTipPop extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("HongMengUpTipPop", stepPopSkin);
  }

  /**
   * Here step is the number of bonuses earned, one less than the step shown. With 1, the labels
   * read steps 1 and 2, and the attributes compare nothing with one helping of the record, since
   * grownAttrs returns undefined at 0.
   */
  override preData(card: number, step: number): void {
    const { parts } = this;
    const base = rowOf(SkgmType.Hongmeng, card)?.attrid2;
    this.title = Language.getString("advance_stepped_up");
    parts.beforeLab.text = stepText(step);
    parts.afterLab.text = stepText(step + 1);
    parts.attrs.compare(grownAttrs(base, step - 1), grownAttrs(base, step));
    parts.skillGroup.visible = false;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }
}
