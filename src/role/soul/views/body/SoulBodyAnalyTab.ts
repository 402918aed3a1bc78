import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";

/** The tab of the body whose pieces are to be broken down. */
export class SoulBodyAnalyTab extends ToggleBtnItem2<UpgradeTemp> {
  override refreshView(): void {
    if (this.data) this.parts.labelDisplay.text = Language.getString(`soul130_${this.data.sonType}`);
  }
}
