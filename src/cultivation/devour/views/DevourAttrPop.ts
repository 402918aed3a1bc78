import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { foodAttrs, foodsOf, kindRow, stepAttrs } from "../rules";
import { stepText } from "./stepText";

/** What a kind of devouring gives in all: every food eaten, and the step. */
export class DevourAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const { devour } = App;
    // Also those that were offered only while the player held them.
    const foods = foodsOf(this.subtype).map((food) => foodAttrs(food, devour.getFoodGradeByType(food.sonType)));
    const kind = kindRow(this.subtype);
    const step = devour.getDevourStepGrade(this.subtype);
    const hasWords = kind?.attrext || kind?.skillid;
    this.parts.titleLab.text = Language.getString("devour09");
    this.showAttr([...foods, hasWords ? undefined : stepAttrs(kind, step)]);
    // On one line, a number would be torn from its attribute.
    if (kind && step && hasWords) this.parts.attrLab.richText += `\n${stepText(kind, step).replaceAll("　", "\n")}`;
    const tasted = devour.getSwallowCount(this.subtype);
    if (tasted) this.parts.attrLab.richText += `\n${Language.getString("devour_tasted", tasted)}`;
  }
}
