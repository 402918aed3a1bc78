/*
 * Shows the step of a track as text on a gold pill. The wording is a separate exported function,
 * so a step can be named the same way without a badge.
 */
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { goldPill, title } from "@/widgets/theme";

const stepSkin = skin("BaseStepView", () => {
  const stepNum = title({ size: 22, wordWrap: false });
  return { root: goldPill({ height: 34 }, stepNum), parts: { stepNum } };
});

/** The badge of a track's step, in number words. */
export class BaseStepView extends BaseUI<PartsOf<typeof stepSkin>> {
  constructor() {
    super("BaseStepView", stepSkin);
  }

  updateStep(step: number): void {
    this.parts.stepNum.text = stepText(step);
  }
}

export function stepText(step: number): string {
  // A step of 0 or below reads as inactive, so `getNumString` is asked for positive numbers only.
  return step > 0
    ? Language.getString("advance_step", StringUtil.getNumString(step))
    : Language.getString("advance_inactive");
}

export const stepView = builder(BaseStepView);
