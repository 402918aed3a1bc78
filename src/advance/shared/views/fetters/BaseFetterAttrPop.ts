/*
 * Fills an attribute frame with two fixed headings and a fetter's special description as rich
 * text.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { UpgradeUtils } from "../../UpgradeUtils";

/** What the skill of a fetter does. */
export class BaseFetterAttrPop extends AttrbutBaseFrame {
  override preData(fetter?: UpgradeTemp): void {
    const { titleLab, activitLab, attrLab } = this.parts;
    titleLab.text = Language.getString("fetter5");
    activitLab.text = Language.getString("fetter6");
    // With nothing selected the caller passes undefined, and the text is then emptied.
    attrLab.richText = fetter ? UpgradeUtils.getSpecialDesc(fetter) : "";
  }
}
