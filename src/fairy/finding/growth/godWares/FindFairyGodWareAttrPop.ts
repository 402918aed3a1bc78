/*
 * Fills an attribute popup from the whole record of god wares in App.ff. It therefore needs no
 * subtype, and wareAttrs already gives the list that showAttr takes.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { wareAttrs } from "../rules/levels";

/** What all god wares give together. */
export class FindFairyGodWareAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("ff_48");
    this.showAttr(wareAttrs(App.ff.godWares));
  }
}
