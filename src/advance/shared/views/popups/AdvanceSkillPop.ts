import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { CardManager } from "../../CardManager";
import { skillAttrs } from "../../rules/cardAttrs";
import { attrText } from "../attrText";
import { passiveLines } from "../passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "./BaseSkillTipPopUI";

/** The skill of a system's track at a level; by default at the player's skill grade, or the first. */
export function shownSkill(cards: CardManager, level = Math.max(1, cards.getSkillGrade())): SkillTemp | undefined {
  const base = cards.trackRow()?.skillid;
  return base ? TemplateManager.getSkillTempById(base + level) : undefined;
}

/** The skill of a grade track, which may be raised once for each step. */
export class AdvanceSkillPop extends BaseSkillTipPopUI<[cards: CardManager]> {
  constructor() {
    super("AdvanceSkillPop");
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager): SkillTip {
    const grade = cards.getSkillGrade();
    const skill = shownSkill(cards);
    const next = cards.system.operations.skill && shownSkill(cards, grade + 1);
    const textAt = (level: number) => `${shownSkill(cards, level)?.desc}\n${attrText(skillAttrs(cards, level))}`;
    const labelKey = grade > 0 ? "advance_skill_up" : "advance_learn";
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: grade > 0 ? Language.getString("public105", grade) : Language.getString("advance_not_learnt"),
      blocks: [
        ["advance_effect", textAt(Math.max(1, grade))],
        next && grade > 0 ? ["advance_next_effect", textAt(grade + 1)] : undefined,
      ],
      passives: passiveLines(cards),
      upStep: next && { labelKey, verdict: cards.rules.skill(), send: cards.requests.sendSkill },
    };
  }
}
