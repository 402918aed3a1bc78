/*
 * Fills the attribute pop-up with what App.skgmInherit reports for the entry whose type the pop-up
 * was opened with.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { InheritType } from "../protocol";

/** What the activated parts of an entry give. */
export class SkgmInheritedAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const entry = rowOf(InheritType.Entry, this.subtype);
    this.parts.titleLab.text = Language.getString("skgm_cc_3");
    // Without a row for the subtype, the title is set and no attributes are shown.
    if (entry) this.showAttr(App.skgmInherit.attrsOf(entry));
  }
}
