import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { skillOfItem } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import type { SkillTemp } from "@/core/config/rows";
import { PhantomType } from "./protocol";

/** The transformation at the player's level, or the first. */
export function mainSkillTemp(level = Math.max(1, App.phd.god.getMainSkillGrade())): SkillTemp | undefined {
  return skillOfItem(PhantomType.mainSkill, MAIN_TRACK, level);
}
