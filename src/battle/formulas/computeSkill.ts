import type { SkillTemp } from "@/core/config/rows";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import type { SkillAttackVO } from "../records/SkillAttackVO";
import { SkillType } from "../records/SkillType";

const SHARE_PER_GRADE = 0.01;

/** The share of the attack that a skill deals at a grade, in per mille. */
export function skillShareAt({ damagep1 = 0 }: Pick<SkillTemp, "damagep1">, grade: number): number {
  return Math.round(damagep1 * (1 + (Math.max(1, grade) - 1) * SHARE_PER_GRADE));
}

/** What a skill does at a grade. Where its damage grows with the grade, the text leaves a place for it. */
export const skillTextAt = (skill: SkillTemp | undefined, grade: number): string =>
  skill?.desc?.replace("{p1}", String(skillShareAt(skill, grade) / PER_MILLE_IN_PERCENT)) ?? "";

/**
 * Sets a skill's values for its grade: each grade adds a hundredth of the row's share, and its flat amount again. Of the
 * children at work each only adds to the latter.
 */
export function computeSkill(skill: SkillAttackVO): void {
  const { damagep2 = 0, damagep3 = 0 } = skill.temp ?? {};
  skill.p1 = skillShareAt(skill.temp ?? {}, skill.st === SkillType.Child ? 1 : skill.grade);
  skill.p2 = damagep2 * Math.max(1, skill.grade);
  skill.p3 = damagep3;
}
