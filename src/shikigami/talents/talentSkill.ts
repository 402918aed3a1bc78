import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { SkgmType } from "../model/protocol";

/** What a card or a talent of it does. */
export const skillOfTalent = ({ skillid = 0 }: UpgradeTemp): SkillTemp | undefined =>
  TemplateManager.getSkillTempById(skillid);

export const skillPicture = (skill: SkillTemp | undefined): string => IconManager.getSkillIconByIcon(skill?.icon ?? 0);

/** The talent skill of a slot at a grade. */
export function talentSkillAt(slot: number, grade: number): SkillTemp | undefined {
  const { skillid = 0, maxgrade = 0 } = rowOf(SkgmType.TalentSkill, slot) ?? {};
  return grade <= maxgrade ? TemplateManager.getSkillTempById(skillid + grade) : undefined;
}
