import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** All that one equipment set and its pieces give. */
export class EnlivenerEquipAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("fairyroad15");
    this.showAttr(App.el.equip.attrsOfSet(this.subtype));
  }
}
