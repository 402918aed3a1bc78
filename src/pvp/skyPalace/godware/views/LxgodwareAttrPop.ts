import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { godwareRow } from "../rules";

/** What a godware gives at its grade. */
export class LxgodwareAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const grade = Math.max(1, App.lx.getLxgodwareGrade(this.subtype));
    this.parts.titleLab.text = Language.getString("lxsq29", grade);
    this.showAttr([firstOf(godwareRow(this.subtype)?.attrid, grade)]);
  }
}
