/*
 * Draws the tab for one kind of swords with its label and a red dot. The dot's check depends on
 * whether the tab belongs to the star page or to the grade page.
 */
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { RED_DOT } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { SwordType } from "../protocol";
import { newSwordChecks } from "../redPoints";

export interface SwordKind {
  /**
   * Chooses between the star check and the grade check.
   */
  masType: number;
  /**
   * Completes the label's key, so 2 gives upgradecard2, and is also what the check is asked about.
   */
  type: number;
}

/** The tab of one kind of swords. */
export class NewSwordTogBtn extends ToggleBtnItem2<SwordKind> {
  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn(SWORD_EVENTS, this.refreshView);
  }

  override refreshView(): void {
    // An event may arrive before the tab has been given its data.
    if (!this.data) return;
    const { masType, type } = this.data;
    const check = masType === SwordType.Star ? newSwordChecks.nSStarTypeTog : newSwordChecks.nSUpTypeTog;
    this.parts.labelDisplay.text = Language.getString(`upgradecard${type}`);
    this.parts.iconDisplay.source = check(type) ? RED_DOT : null;
  }
}
