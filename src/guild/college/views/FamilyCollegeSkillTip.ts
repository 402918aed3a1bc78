import { attrText } from "@/advance/shared/attrText";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { Discipline } from "../../model/college";
import { collegeSkill } from "../collegeSkill";
import { COLLEGE_EVENTS } from "../redPoints";
import type { CollegePage } from "../rules";

type Params = [page: CollegePage, discipline: Discipline | undefined, position: number];

/** What a discipline's skill does now, and at its next level. */
export class FamilyCollegeSkillTip extends BaseSkillTipPopUI<Params> {
  constructor() {
    super("FamilyCollegeSkillTip");
  }

  protected override eventsOf() {
    return COLLEGE_EVENTS;
  }

  protected override describe(page: CollegePage, discipline: Discipline | undefined, position: number): SkillTip {
    if (!discipline) throw new Error("no discipline to describe");
    const { row, level, attrsAt } = collegeSkill(discipline, page, position);
    const next: [string, string] = ["knight28", attrText(attrsAt(level + 1))];
    const now: [string, string] = ["imm37", attrText(attrsAt(level))];
    const atTop = level >= (row?.maxgrade ?? 0);
    return {
      titleKey: "family_college_skill",
      icon: IconManager.getSkillIconByIcon(row?.icon ?? 0),
      name: row?.name ?? "",
      note: `${Language.getString("public105", level)}　${Language.getString("public018", capOf(attrsAt(level)))}`,
      atTop,
      blocks: level === 0 ? [next] : atTop ? [now] : [now, next],
    };
  }
}
