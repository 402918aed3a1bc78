import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";

/** The skill that a big skill is at its stars; before the first, what it will be. */
export const bigSkillAt = ({ sonType, skillid = 0 }: UpgradeTemp): number =>
  skillid + Math.max(1, App.skill.getBigSkillCurrStar(sonType));
