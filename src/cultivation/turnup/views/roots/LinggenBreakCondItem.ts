/*
 * Turns one break-through condition into a line of text with its progress, coloured by whether it
 * is met. The wording sits in an exported function so that LinggenUpgradePop can name an unmet
 * condition in the same words as the list.
 */
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import { withoutEnding } from "@/core/conditions/conditionTexts";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { RowCondition } from "@/core/conditions/rules";
import { Language } from "@/core/text/Language";
import { type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors } from "@/widgets/theme";

const breakCondSkin = skin("LinggenBreakCondItem", () => {
  const condLab = caption({ textAlign: "center" });
  return { root: condLab, parts: { condLab } };
});

export function breakConditionText({ type, value }: RowCondition): string {
  const { turnup, player } = App;
  if (type === ConditionType.Rebirth) {
    // A rebirth condition is counted in grades: its value is first converted by getZhuanGrade,
    // then set against turnupNum.
    const needed = turnup.getZhuanGrade(value);
    const reached = Math.min(needed, player.revolveLifeInfo.turnupNum);
    return Language.getString("linggen03", turnup.getZhuanDesc(value), reached, needed);
  }
  // Progress is capped at the target, so a value of 30 with a progress of 45 reads 30/30, not
  // 45/30.
  const reached = Math.min(value, PrivilegeHelp.getCondProValue(type));
  return `${withoutEnding(PrivilegeHelp.getCondDescByCond(type, value))}（${reached}/${value}）`;
}

/** Something that a break-through asks for besides its goods. */
export class LinggenBreakCondItem extends BaseItemRenderer<RowCondition, PartsOf<typeof breakCondSkin>> {
  constructor() {
    super(breakCondSkin);
  }

  protected override dataChanged(condition: RowCondition): void {
    // Judged on the uncapped progress; reaching the value exactly is enough.
    const isMet = PrivilegeHelp.getCondProValue(condition.type) >= condition.value;
    this.parts.condLab.set({
      richText: breakConditionText(condition),
      textColor: isMet ? colors.gain : colors.warning,
    });
  }
}
