import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** All that a pyx gives with its parts and skills. */
export class LingXiaoAttrTip extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("lx42");
    this.showAttr(App.lx.pyxState.attrsOf(this.subtype));
  }
}
