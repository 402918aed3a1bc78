/*
 * Presents the skill of a newly activated dragon, with its icon, power, effect and attributes.
 * Everything comes from the arguments that FindFairyDragonView passes in, so nothing is asked of
 * the player's state.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { skillAt, skillIconOf } from "./gradedSkill";

/** The skill that has come with a newly activated dragon. */
export class FindFairySkillTip extends BaseSkillTipPopUI<[attrId: number, grade: number, skill: UpgradeTemp]> {
  constructor() {
    super("FindFairySkillTip");
  }

  /**
   * The content is fixed by the arguments, so there is no event to follow.
   */
  protected override eventsOf() {
    return [];
  }

  protected override describe(attrId: number, grade: number, skill: UpgradeTemp): SkillTip {
    // Attribute records are numbered upwards from a base id: with a base of 60 and grade 1, record
    // 61 is read.
    const attrs = AttributeUtil.getAttrTempByAttrId(attrId + grade);
    return {
      titleKey: "ff_skill_new",
      icon: skillIconOf(skill, grade),
      name: skill.name ?? "",
      quality: skill.qua,
      note: Language.getString("public018", powerOf(attrs)),
      learnt: true,
      blocks: [
        ["advance_effect", skillAt(skill, grade)?.desc ?? ""],
        ["advance_attr_gain", attrText(attrs)],
      ],
    };
  }
}
