import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** All that one treasure soul and its parts give. */
export class TrumpSoulAttrPopUI extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("store043");
    this.showAttr([App.trump.getMainAttrVec(this.subtype)]);
  }
}
