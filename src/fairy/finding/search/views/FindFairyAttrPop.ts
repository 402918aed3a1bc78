import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { fairyAttrs } from "../../rules/fairies";

/** What a fairy gives at her present star, or would give at her first. */
export class FindFairyAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString("ff_7");
    const fairy = this.subtype ?? 0;
    this.showAttr([fairyAttrs(fairy, Math.max(1, App.ff.getStarGrade(fairy)))]);
  }
}
