import { StaticData } from "@/core/config/StaticData";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { warSkillTitle } from "./fightArt";
import { SkillNameAction } from "./SkillNameAction";

/** The name of a skill floats so high above a caster of the usual size. */
const LIFT = 190;

export const prepareWarSkillTitles = (skills: readonly number[]): void =>
  SkillNameAction.prepare(skills.map(warSkillTitle));

/** Names a skill that somebody has bought in a battle. */
export function showWarSkillTitle(skill: number, { x, y, data, avatar }: BaseAvatarHandler): void {
  const lift = (LIFT * avatar.scaleY) / StaticData.AVATAR_SCALE;
  SkillNameAction.do_lingxiaowar(warSkillTitle(skill), x, y - lift, data.id);
}
