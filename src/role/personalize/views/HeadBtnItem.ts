import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { RED_DOT } from "@/widgets/theme";
import { Portraits } from "../Portraits";

/** Lists those of all groups that move. */
export const LIVELY = "lively";

export interface PortraitGroup {
  type: number | typeof LIVELY;
  rows: UpgradeTemp[];
}

/** The button of a group of heads or head frames. */
export class HeadBtnItem extends ToggleBtnItem2<PortraitGroup> {
  override refreshView(): void {
    if (!this.data) return;
    const { type, rows } = this.data;
    this.parts.labelDisplay.text = Language.getString(`personalize_group_${type}`);
    this.parts.iconDisplay.source = rows.some((row) => Portraits.of(row).isRed(row)) ? RED_DOT : "";
  }
}
