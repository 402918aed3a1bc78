import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { sequence } from "@/core/utils/lists";

/** The item that pays for all skills of the war, and of the guilds' scuffle. */
export const TALISMAN = 310_326_801;

const SKILLS = 4;
export const familyOf = (index: number): number => SkillType.SkyPalaceWar * 1000 + index + 1;
export const WAR_SKILLS: readonly number[] = sequence(SKILLS, 0).map((index) => skillIdOf(familyOf(index), 1));
