import { SkillType } from "@/battle/records/SkillType";
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { attrText } from "../../attrText";
import type { CardManager } from "../../CardManager";
import { skillAttrs } from "../../rules/cardAttrs";
import type { SkillDetail, SkillLevel } from "../parts/growthRows";
import { passiveLines } from "../passiveLines";
import { BaseSkillTipPopUI, type SkillTip } from "./BaseSkillTipPopUI";

/** The skill of a system's track at a level; by default at the player's skill grade, or the first. */
export function shownSkill(cards: CardManager, level = Math.max(1, cards.getSkillGrade())): SkillTemp | undefined {
  const base = cards.trackRow()?.skillid;
  return base ? TemplateManager.getSkillTempById(base + level) : undefined;
}

function detailsOf(cards: CardManager, { cd, mtype }: SkillTemp): SkillDetail[] {
  const details: SkillDetail[] = [];
  if (cd !== undefined) {
    details.push({ desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) });
  }
  // The hero casts it at the level of the step, however much of it has been learnt.
  if (mtype !== SkillType.Passive && cards.getStep() > 0) {
    details.push({ desc: Language.getString("advance_cast"), value: Language.getString("public105", cards.getStep()) });
  }
  return details;
}

/** The player's level of the skill and all those still to come, or those up to the next one. */
function levelsOf(cards: CardManager, currGrade: number): SkillLevel[] {
  const [first, last] = cards.system.listsNextSkill ? [1, currGrade + 1] : [Math.max(1, currGrade), Infinity];
  const levels: SkillLevel[] = [];
  for (let grade = first; grade <= last && shownSkill(cards, grade); grade++) {
    levels.push({ grade, currGrade, desc: shownSkill(cards, grade)?.desc ?? "" });
  }
  return levels;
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
    const next = shownSkill(cards, grade + 1);
    // Some skills add none.
    const gain = skillAttrs(cards, Math.max(1, grade));
    const labelKey = grade > 0 ? "advance_skill_up" : "advance_learn";
    const send = () => {
      SuccessTips.playEffect(grade > 0 ? SuccessTips.shengji : SuccessTips.lingwu);
      cards.requests.sendSkill();
    };
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: grade > 0 ? Language.getString("public105", grade) : Language.getString("advance_not_learnt"),
      atTop: !next,
      blocks: [["advance_effect", [skill?.desc, gain && attrText(gain)].filter(Boolean).join("\n")]],
      details: skill && detailsOf(cards, skill),
      levels: levelsOf(cards, grade),
      passives: passiveLines(cards),
      upStep: next && cards.system.operations.skill ? { labelKey, verdict: cards.rules.skill(), send } : undefined,
    };
  }
}
