/*
 * Shows a step just reached beside the one before it. All fields are filled once in preData from
 * the row and the step, and the button only closes the popup.
 */
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { stepPopSkin } from "@/advance/shared/views/popups/BaseAdvanceSkillTip.skin";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { trackAttrs } from "../WorldState";
import { worldArt } from "../worldArt";
import { worldOf } from "../worlds";
import { worldSkillText } from "../worldTexts";

/** Announces that a world has reached a step, and what that adds to its skill. */
export class CollectionSecSkillTipPopUI extends BasePopFrame<PartsOf<typeof stepPopSkin>> {
  constructor() {
    super("CollectionSecSkillTipPopUI", stepPopSkin);
  }

  override preData(row: UpgradeTemp, step: number): void {
    const { parts } = this;
    const world = worldOf(row.masType);
    this.title = Language.getString("advance_stepped_up");
    parts.beforeLab.text = stepText(step - 1);
    parts.afterLab.text = stepText(step);
    // The step passed in is the one already reached: for step 3 the comparison runs from 2 to 3.
    parts.attrs.compare(trackAttrs(row, step - 1), trackAttrs(row, step));
    parts.skillIcon.source = worldArt.icon(row.masType, 1);
    parts.skillLab.text = row.name ?? "";
    // The figures in this text come from the world's current totals, not from the step passed in;
    // an unknown world leaves it blank.
    parts.descLab.richText = world ? worldSkillText(world) : "";
  }

  protected override initEvent(): void {
    this.onTap(this.parts.okBtn, this.__closeBtnHandler);
  }
}
