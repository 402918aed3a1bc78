/*
 * Labels a tab by its kind, so index 2 reads the text upgradecard2, and marks it with a red dot
 * while the kind has something to raise.
 */
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { RED_DOT } from "@/widgets/theme";
import { BONE_EVENTS } from "../../soulEvents";

/** The tab of one kind of bone suits; `index` is the kind. */
export class SoulBoneToggleBtn extends ToggleBtnItem2<{ index: number }> {
  protected override initEvent(): void {
    this.refreshOn(BONE_EVENTS, this.refreshView);
  }

  override refreshView(): void {
    // A bone event may come before the tab has been given its data.
    if (!this.data) return;
    this.parts.labelDisplay.text = Language.getString(`upgradecard${this.data.index}`);
    // null takes the dot away again once nothing is left to raise.
    this.parts.iconDisplay.source = RedPointUtils.checkOneTogBoneRp(this.data.index) ? RED_DOT : null;
  }
}
