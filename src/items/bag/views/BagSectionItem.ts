/*
 * Labels a filter button with its section's translated name; without data the text stays as it
 * was.
 */
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import type { BagSection } from "../bagSections";

/** A filter button above the bag's grid. */
export class BagSectionItem extends ToggleBtnItem2<BagSection> {
  override refreshView(): void {
    if (this.data) this.parts.labelDisplay.text = Language.getString(this.data.label);
  }
}
