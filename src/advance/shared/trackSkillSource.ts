import { effectOfSkin, type SkillSource, skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { type CardState, DEFAULT_CARD, MAIN_TRACK } from "./rules/CardState";

interface TrackSkill {
  /** Its place among the special skills. */
  sort: number;
  /** Which of the skill's effects the worn card replaces, if any. */
  skinEffect?: "eff" | "cast";
}

/** The special skill of a grade track, which gains a level with each step. */
export function trackSkillSource(cards: CardState, { sort, skinEffect }: TrackSkill): SkillSource {
  const { types, channels, useEvent } = cards.system;
  const events = [channels.grade?.event, skinEffect && useEvent];
  return skillSource({
    events: events.flatMap((event) => event ?? []),
    into: "specialSkill",
    skills() {
      const grade = cards.getStep();
      if (grade === 0 || !types.grade) return [];
      const effect = skinEffect && { [skinEffect]: effectOfSkin(types.card, cards.getCurrIll() || DEFAULT_CARD) };
      return [{ temp: skillOfItem(types.grade, MAIN_TRACK, grade), grade, sort, ...effect }];
    },
  });
}
