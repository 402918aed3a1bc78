import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { clothesAttrs } from "../../godsPlane/rules/clothes";

/** What the gold clothes give. It opens with the suit. */
export class GoldClothesAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    if (this.subtype === 0) return;
    this.parts.titleLab.text = Language.getString("athena_26");
    this.showAttr(clothesAttrs(App.godsplane));
  }
}
