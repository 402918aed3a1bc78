/** Pure: the content build names its files by these. */
import { iconPath } from "@/core/resources/iconPath";
import { FileConst, PATH } from "@/core/resources/PATH";

export const getBuffIcon = iconPath("buff");

export function skillNameImage(key: string): string {
  return PATH.skill_name + key + FileConst.png;
}

/** The key of the title of a skill that fighters buy in a battle. */
export const warSkillTitle = (skillId: number): string => `war_${skillId}`;

/** The word that rises from a unit on which a buff takes no hold. */
export const RESISTED = "immune";
