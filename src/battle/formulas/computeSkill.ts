import type { SkillAttackVO } from "../records/SkillAttackVO";

const SHARE_PER_GRADE = 0.01;

/** Sets a skill's values for its grade: each grade adds a hundredth of the row's share, and its flat amount again. */
export function computeSkill(skill: SkillAttackVO): void {
  const { damagep1 = 0, damagep2 = 0, damagep3 = 0 } = skill.temp ?? {};
  const grade = Math.max(1, skill.grade);
  skill.p1 = Math.round(damagep1 * (1 + (grade - 1) * SHARE_PER_GRADE));
  skill.p2 = damagep2 * grade;
  skill.p3 = damagep3;
}
