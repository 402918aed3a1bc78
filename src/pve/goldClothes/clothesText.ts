import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { goalColor } from "@/role/suits/views/attrText";
import { suitSteps } from "../athena/suitSteps";
import { clothesParts, clothesSuitRow } from "../godsPlane/rules/clothes";

/** What the suit's next grade asks for. */
export function suitGoalText(): string {
  const grade = App.godsplane.getGoldClothesGrade();
  const ready = App.godsplane.getGoldClothesPro();
  const total = clothesParts().length;
  return Language.getString(grade > 0 ? "godsuit71" : "godsuit72", grade + 1, goalColor(ready >= total), ready, total);
}

/** The skill that the parts serve: what it does now, and what its next grade asks for and brings. */
export function clothesSuitText(): string {
  const row = clothesSuitRow();
  if (!row) return "";
  const ready = App.godsplane.getGoldClothesPro();
  const total = clothesParts().length;
  return suitSteps(row, App.godsplane.getGoldClothesGrade(), {
    reached: (grade) => Language.getString("athena_21", grade),
    goal: (grade) =>
      StringUtil.addColor(Language.getString("athena_21_1", grade, ready, total), ready >= total ? Color.C : Color.D),
  });
}
