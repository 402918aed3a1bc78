import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { favourAttrs } from "../../godsPlane/rules/favour";

/** What a goddess's favour gives. It opens with her son type. */
export class AthenaFavorAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    if (this.subtype === 0) return;
    this.parts.titleLab.text = Language.getString("athena_1");
    this.showAttr([favourAttrs(this.subtype, App.godsplane.getAthenaGrade(this.subtype))]);
  }
}
