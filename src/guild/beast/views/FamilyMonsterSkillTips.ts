/*
 * Describes the beast's skill for the shared tip, working from the grade of the family that it is
 * given.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { skillFamily } from "@/battle/records/skillTables";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import type { FamilyManager } from "../../model/FamilyManager";
import { beastRow, beastSkill } from "../rules";

/** The skill that the beast lends to every member. */
export class FamilyMonsterSkillTips extends BaseSkillTipPopUI<[family: FamilyManager]> {
  constructor() {
    super("FamilyMonsterSkillTips");
  }

  protected override eventsOf() {
    return [GEvent.FAMILY_INFO];
  }

  protected override describe({ fmaGrade: stage }: FamilyManager): SkillTip {
    // Without a beast row the limit is 0, so the tip counts as being at the top and offers no next
    // stage.
    const atTop = stage >= (beastRow()?.maxgrade ?? 0);
    const skill = beastSkill(Math.max(1, stage));
    // At stage 0 this block already shows stage 1, under the heading otherwise used for the next
    // stage. With a maxgrade of 10, stage 3 gives two blocks, for 3 and 4, and stage 10 only its
    // own.
    const now: [string, string] = [stage > 0 ? "family141" : "knight28", skill?.desc ?? ""];
    return {
      titleKey: "family_beast_skill",
      icon: IconManager.getSkillIconByIcon(skill?.icon ?? 0),
      name: skill?.name ?? "",
      note: Language.getString("public018", skill?.p1 ?? 0),
      atTop,
      effect: skill && StaticData.SKILL_INFO[skillFamily(skill.id)]?.attack,
      blocks: stage > 0 && !atTop ? [now, ["knight28", beastSkill(stage + 1)?.desc ?? ""]] : [now],
    };
  }
}
