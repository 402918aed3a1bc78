import { skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { RingType, SKILL_LOOK } from "./protocol";

const SORT = 2;

/** The couple's skill at a level; by default at the player's, or the first, which is the one that the look's row names. */
export const ringSkill = (level = Math.max(1, App.cpRing.getStarGrade(SKILL_LOOK))): SkillTemp | undefined =>
  skillOfItem(RingType.Look, SKILL_LOOK, level - 1);

/** Whoever has learnt the skill keeps it, married or not. */
export const ringSkillSource = skillSource({
  events: ["CP_RING_INFO"],
  into: "takeSkill",
  skills() {
    const grade = App.cpRing.getStarGrade(SKILL_LOOK);
    return grade > 0 ? [{ temp: ringSkill(grade), grade, sort: SORT }] : [];
  },
});
