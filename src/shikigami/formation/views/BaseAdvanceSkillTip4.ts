/*
 * Fills a ready-made step pop-up with the figures of one formation, comparing the step before with
 * the step just reached. `preData` takes the formation's row and the new step, and derives the
 * bonus and the number of places on both sides from them. The confirm button closes it.
 */
import { numberGroupsOf } from "@/advance/shared/rules/upgradeRows";
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { stepBonus } from "../ZhenFaState";

/** Announces that a formation has broken through to a step. */
export class BaseAdvanceSkillTip4 extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("BaseAdvanceSkillTip4", stepPopSkin);
  }

  override preData(row: UpgradeTemp, step: number): void {
    const { parts } = this;
    const bonusAt = (at: number) => Language.getString("zhenfa_percent", stepBonus(row.sonType, at));
    // A group's second number is the step that it needs, and a missing one counts as 0. With needs
    // of 0, 2 and 5, step 2 gives two places.
    const placesAt = (at: number) => numberGroupsOf(row.p5).filter(([, needed = 0]) => needed <= at).length;
    this.title = Language.getString("zhenfa_broke_through");
    parts.beforeLab.text = stepText(step - 1);
    parts.afterLab.text = stepText(step);
    parts.attrs.items = [
      { name: Language.getString("zhenfa_bonus"), now: bonusAt(step - 1), next: bonusAt(step), trend: 1 },
      {
        name: Language.getString("zhenfa_places"),
        now: String(placesAt(step - 1)),
        next: String(placesAt(step)),
        trend: placesAt(step) - placesAt(step - 1),
      },
    ];
    parts.skillGroup.visible = false;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }
}
