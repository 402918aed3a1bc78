/*
 * Describes a discipline's skill for one college page and position, as the content of a skill tip.
 * collegeSkill supplies the row, the present level and a function giving the attributes at a
 * level; describe turns these into a block for the present level, a block for the next, or both.
 * The tip names the college events as those it depends on.
 */
import { attrText } from "@/advance/shared/attrText";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { Discipline } from "../../model/college";
import { collegeSkill } from "../collegeSkill";
import { COLLEGE_EVENTS } from "../redPoints";
import { CollegePage } from "../rules";

type Params = [page: CollegePage, discipline: Discipline | undefined, position: number];

/** What the level of each page's skill depends on. */
const CONDITIONS: Record<CollegePage, string> = {
  [CollegePage.Upgrade]: "familycollege07",
  [CollegePage.Elements]: "familycollege08",
  [CollegePage.Stars]: "familycollege09",
};

/** What a discipline's skill does now, and at its next level. */
export class FamilyCollegeSkillTip extends BaseSkillTipPopUI<Params> {
  constructor() {
    super("FamilyCollegeSkillTip");
  }

  protected override eventsOf() {
    return COLLEGE_EVENTS;
  }

  protected override describe(page: CollegePage, discipline: Discipline | undefined, position: number): SkillTip {
    // The parameters allow a missing discipline, but nothing below can be worked out without one,
    // so it stops here.
    if (!discipline) throw new Error("no discipline to describe");
    const { row, level, attrsAt } = collegeSkill(discipline, page, position);
    // Takes the level as an argument, so both blocks share the wording: at level 3 the present
    // block states the condition for 3 and the next block the one for 4.
    const condition = (at: number) => Language.getString(CONDITIONS[page], discipline.temp.name ?? "", at);
    const progress = Language.getString("familycollege11", level, level + 1);
    const next: [string, string] = ["knight28", `${condition(level + 1)}${progress}\n${attrText(attrsAt(level + 1))}`];
    const current = Language.getString("familycollege10");
    const now: [string, string] = ["imm37", `${condition(level)}${current}\n${attrText(attrsAt(level))}`];
    // A missing row counts as a maxgrade of 0, so atTop is then true from level 0 on.
    const atTop = level >= (row?.maxgrade ?? 0);
    // Before the first level, what that will bring.
    const power = capOf(attrsAt(Math.max(1, level)));
    // Level 0 is tested before atTop in choosing the blocks. With a maxgrade of 5, level 0 shows
    // only the next block, level 3 shows both, and level 5 only the present one.
    return {
      titleKey: "family_college_skill",
      icon: IconManager.getSkillIconByIcon(row?.icon ?? 0),
      name: row?.name ?? "",
      quality: discipline.temp.qua,
      note: `${Language.getString("public105", level)}　${Language.getString("public018", power)}`,
      atTop,
      blocks: level === 0 ? [next] : atTop ? [now] : [now, next],
    };
  }
}
