/*
 * Turns the active monkeys and magical powers into battle skills and hands them to the shared
 * skill source, which is given DEMON_DISPLAY_SIXTH as its event.
 */
import { type OwnedSkill, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { magicRows, miniSkill, monkeyRows } from "./rules";

const SORT = 30;

function ownedSkills(): OwnedSkill[] {
  const { dd } = App;
  const monkeys = monkeyRows()
    .filter(({ sonType }) => dd.getMonkeyActiveStatue(sonType))
    .map((row) => ({ row, star: dd.getMonkeystarGrade(row.sonType) }));
  const powers = magicRows()
    .filter(({ sonType }) => dd.getMagicalActiveStatue(sonType))
    .map((row) => ({ row, star: dd.getMagicalstarGrade(row.sonType) }));
  // Something active without a star counts as having one: star 0 gives the first star's skill at
  // grade 1, star 3 the third's at grade 3.
  return [...monkeys, ...powers].map(({ row, star }) => ({
    temp: miniSkill(row, star),
    grade: Math.max(1, star),
    sort: SORT,
  }));
}

/** The monkeys' skills and the magical powers take their turns among the inlaid skills. */
export const demonSkillSource = skillSource({
  events: [GEvent.DEMON_DISPLAY_SIXTH],
  into: "takeSkill",
  skills: ownedSkills,
});
