/*
 * Fills a tips pop with one godware's grade, its description and its attributes at that grade.
 */
import { firstOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { SpecialAttrTips } from "@/widgets/tips/AttrbutBaseFrame";
import { godwareRow } from "../rules";

/** What a godware gives at its grade, and how it grows. */
export class LxgodwareAttrPop extends SpecialAttrTips {
  protected override updateView(): void {
    const { titleLab, specialAttrLab } = this.parts;
    // A grade of 0 counts as 1 here, so the title and the attributes then show what the first
    // grade gives.
    const grade = Math.max(1, App.lx.getLxgodwareGrade(this.subtype));
    titleLab.text = Language.getString("lxsq29", grade);
    specialAttrLab.text = `${Language.getString(`lxsq30_${this.subtype}`)}\n${Language.getString("lxsq20")}`;
    this.showAttr([firstOf(godwareRow(this.subtype)?.attrid, grade)]);
  }
}
