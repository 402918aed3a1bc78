/*
 * Shows one talent with its step, its goal and a button to raise it. The owner calls `show` after
 * each change with a fresh verdict, which is kept for the next tap. The panel sends nothing
 * itself: an accepted tap runs the `raise` it was built with.
 */
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { actOn } from "@/advance/shared/views/actOn";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bodyText, caption, goldPanel, smallPrimaryButton, spacing, stamp, textSizes } from "@/widgets/theme";
import { type Talent, talentIcon, talentRow, talentStep, talentText } from "../talents";

const panelSkin = skin("TalentPanel", () => {
  const skillImg = iconView({ width: 70, height: 70 });
  const skillTxt = bodyText({ size: textSizes.caption });
  const needTxt = caption();
  const skillBtn = smallPrimaryButton("public012");
  const topMark = stamp("public014");
  const words = column({ flex: 1, gap: spacing.xs }, skillTxt, needTxt);
  return {
    root: goldPanel(row({ gap: spacing.md }, skillImg, words, skillBtn, topMark)),
    parts: { skillImg, skillTxt, needTxt, skillBtn, topMark },
  };
});

/** A talent of Athena's, and the button of its next step. */
export class TalentPanel extends Component<PartsOf<typeof panelSkin>> {
  /**
   * Unset until the first `show`, and taps do nothing before that.
   */
  private verdict: Verdict | undefined;
  /** By which it tells that a step was gained. */
  private shownStep: number | undefined;
  private readonly guard = new TapGuard();

  constructor(
    private readonly talent: Talent,
    raise: () => void,
  ) {
    super(panelSkin);
    this.parts.skillBtn.on("tap", () => {
      // `waiting` only looks at the guard, while `accept` takes it. As `accept` sits inside the
      // action, a verdict that `actOn` does not let through leaves the guard free.
      if (this.verdict && !this.guard.waiting) actOn(this.verdict, () => this.guard.accept() && raise());
    });
  }

  /** @param goal Rich text on what the next step asks for. */
  show(verdict: Verdict, goal: string): void {
    const { skillImg, skillTxt, needTxt, skillBtn, topMark } = this.parts;
    const temp = talentRow(this.talent);
    const step = talentStep(this.talent);
    // A talent without a row has a top of 0, so it counts as complete and offers no button.
    const isTop = step >= (temp?.maxgrade ?? 0);
    this.verdict = verdict;
    // On the first `show` the step is compared with itself, so opening the panel plays nothing.
    // Later, 0 to 1 plays `jihuo`, 1 to 2 plays `jinjie`, and an unchanged step plays nothing.
    if (step > (this.shownStep ?? step)) SuccessTips.playEffect(step === 1 ? SuccessTips.jihuo : SuccessTips.jinjie);
    // Must come after the comparison above, or no gain would ever be noticed.
    this.shownStep = step;
    skillImg.source = talentIcon(this.talent) ?? "";
    if (step > 0) GlobalUtils.deleteMask(skillImg);
    else GlobalUtils.setDarkMask(skillImg);
    skillTxt.richText = temp ? talentText(temp, step) : "";
    needTxt.set({ richText: goal, visible: !isTop });
    skillBtn.set({ visible: !isTop, label: Language.getString(step > 0 ? "public088" : "public012") });
    showRedPoint(skillBtn, verdict.ok);
    topMark.visible = isTop;
  }
}
