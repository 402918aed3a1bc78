/*
 * The tab of one kind on the qi page; the slot for its icon holds a red dot while the check for
 * that kind finds something.
 */
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { RED_DOT } from "@/widgets/theme";
import { PART_EVENTS } from "../../phantomEvents";
import { phantomChecks } from "../../redPoints";

/** The tab of one kind of suits. */
export class PhdQiToggleBtnItem extends ToggleBtnItem2<{ index: number }> {
  override refreshView(): void {
    if (!this.data) return;
    const { index } = this.data;
    this.refreshOn(PART_EVENTS, this.refreshView);
    // The label's key ends in the kind's number: kind 2 reads upgradecard2.
    this.parts.labelDisplay.text = Language.getString(`upgradecard${index}`);
    this.parts.iconDisplay.source = phantomChecks.checkPhdQiPointByType(index) ? RED_DOT : null;
  }
}
