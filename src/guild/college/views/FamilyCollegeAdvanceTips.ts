/*
 * Fills a popup that sets the state before an advance against the one after it. It works out the
 * later state itself as one advance more, so it needs the discipline from before the step. The
 * values are read once as the data arrives, and the button only closes the popup.
 */
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import type { Discipline } from "../../model/college";
import { advanceAttrs, advanceRow, LEVELS_PER_ADVANCE } from "../rules";

/** Announces that a discipline has been activated or has advanced, with what that brings. */
export class FamilyCollegeAdvanceTips extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("FamilyCollegeAdvanceTips", stepPopSkin);
  }

  /** The discipline as it was until now. */
  override preData(discipline: Discipline): void {
    const { beforeLab, afterLab, attrs, skillIcon, skillLab, descLab } = this.parts;
    const { advance: before } = discipline;
    const after = before + 1;
    const skill = advanceRow(discipline);
    this.title = Language.getString(before === 0 ? "advance_activated" : "advance_stepped_up");
    beforeLab.text = stepText(before);
    afterLab.text = stepText(after);
    // At an activation `before` is 0 and the left side has no attributes, so the comparison starts
    // from nothing.
    attrs.compare(advanceAttrs(discipline, before), advanceAttrs(discipline, after));
    skillIcon.source = IconManager.getSkillIconByIcon(skill?.icon ?? 0);
    skillLab.text = `${skill?.name ?? ""} ${Language.getString("public105", after)}`;
    // The new advance sets the level at which the next one falls due: advance 2 gives 10.
    descLab.text = Language.getString("family_college_next_levels", after * LEVELS_PER_ADVANCE);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.dispose);
  }
}
