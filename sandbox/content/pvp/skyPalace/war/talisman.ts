import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { sequence } from "@/core/utils/lists";

/** The item that pays for all skills of the war, and of the guilds' scuffle. */
export const TALISMAN = 310_326_801;

const SKILLS = 4;
export const WAR_SKILLS: readonly number[] = sequence(SKILLS, 1).map((number) =>
  skillIdOf(SkillType.SkyPalaceWar * 1000 + number, 1),
);
