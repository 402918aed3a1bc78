/*
 * Fills a skill's description with its damage, turned from per mille into percent, and its cd.
 */
import type { SkillTemp } from "@/core/config/rows";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";

export const damageText = ({ damagep1 = 0 }: SkillTemp): string => `${damagep1 / PER_MILLE_IN_PERCENT}%`;

/** What a skill does, in rich text. */
export const skillText = (skill: SkillTemp): string =>
  (skill.desc ?? "").replace("{p1}", damageText(skill)).replace("{p2}", String(skill.cd ?? 0));
