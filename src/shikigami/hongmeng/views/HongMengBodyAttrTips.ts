import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** What the grades and steps of a card's hongmeng body give. */
export class HongMengBodyAttrTips extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("shikigami185");
    this.showAttr(App.shikigami.hongmengAttrs(this.subtype));
  }
}
