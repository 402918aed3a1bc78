import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { warSkillTitle } from "./fightArt";
import { SkillNameAction } from "./SkillNameAction";

/** The name of a skill floats so high above its caster. */
const LIFT = 190;

export const prepareWarSkillTitles = (skills: readonly number[]): void =>
  SkillNameAction.prepare(skills.map(warSkillTitle));

/** Names a skill that somebody has bought in a battle. */
export function showWarSkillTitle(skill: number, { x, y, data }: BaseAvatarHandler): void {
  SkillNameAction.do_lingxiaowar(warSkillTitle(skill), x, y - LIFT, data.id);
}
