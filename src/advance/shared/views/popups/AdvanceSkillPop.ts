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

/** The skill of a system's track at a level; by default at the one that the player has, or the first. */
export function shownSkill(cards: CardManager, level = Math.max(1, skillLevel(cards))): SkillTemp | undefined {
  const base = cards.trackRow()?.skillid;
  return base ? TemplateManager.getSkillTempById(base + level) : undefined;
}

const isCast = (cards: CardManager): boolean => shownSkill(cards, 1)?.mtype !== SkillType.Passive;

/** A skill that the hero casts gains a level with each step, however much of it has been learnt. */
export const skillLevel = (cards: CardManager): number => (isCast(cards) ? cards.getStep() : cards.getSkillGrade());

function detailsOf({ cd }: SkillTemp): SkillDetail[] {
  return cd === undefined
    ? []
    : [{ desc: Language.getString("skilldesc16"), value: Language.getString("skilldesc102", cd) }];
}

/** The attributes that its learning has brought, or will at first. Some skills add none. */
function learntGain(cards: CardManager): string {
  const grade = cards.getSkillGrade();
  const attrs = skillAttrs(cards, Math.max(1, grade));
  if (!attrs) return "";
  const gain = attrText(attrs);
  if (!cards.system.operations.skill || !isCast(cards)) return gain;
  return grade > 0 ? Language.getString("advance_insight", grade, gain) : Language.getString("advance_insight_0", gain);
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

/**
 * The skill of a grade track, of which the player may learn a grade for each step. That raises a passive skill; one that
 * is cast has its level anyway, and brings attributes besides.
 */
export class AdvanceSkillPop extends BaseSkillTipPopUI<[cards: CardManager]> {
  constructor() {
    super("AdvanceSkillPop");
  }

  protected override eventsOf(cards: CardManager) {
    return cards.events;
  }

  protected override describe(cards: CardManager): SkillTip {
    const grade = cards.getSkillGrade();
    const level = skillLevel(cards);
    const skill = shownSkill(cards);
    const next = shownSkill(cards, grade + 1);
    const rises = grade > 0 && !isCast(cards);
    const labelKey = rises ? "advance_skill_up" : "advance_learn";
    const send = () => {
      SuccessTips.playEffect(rises ? SuccessTips.shengji : SuccessTips.lingwu);
      cards.requests.sendSkill();
    };
    return {
      titleKey: "advance_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: level > 0 ? Language.getString("public105", level) : Language.getString("advance_not_learnt"),
      atTop: !next,
      blocks: [["advance_effect", [skill?.desc, learntGain(cards)].filter(Boolean).join("\n")]],
      details: skill && detailsOf(skill),
      levels: levelsOf(cards, level),
      passives: passiveLines(cards),
      upStep: next && cards.system.operations.skill ? { labelKey, verdict: cards.rules.skill(), send } : undefined,
    };
  }
}
