import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { computeSkill } from "../formulas/computeSkill";
import { INLAID_SKILL_MAS_TYPE } from "../records/ActSkillInfo";
import { type OwnedSkill, skillOfItem, skillSource } from "./SkillSource";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The skill AI has rebuilt the inlaid skills. */
    SKILL_SVO_UPDATE: [];
  }
}

function skillInSlot(sonType: number, slot: number): OwnedSkill | [] {
  const learned = App.skill.getActSkillInfoBySonType(sonType);
  if (!learned) return [];
  const star = Math.max(1, App.skill.getSealStar(sonType));
  return { temp: skillOfItem(INLAID_SKILL_MAS_TYPE, sonType, star), grade: learned.grade || 1, sort: slot + 1 };
}

/** The skills in the inlay slots, from which the player's blows are drawn at random. */
export const inlaySource = skillSource({
  events: [GEvent.SKILL_INLAY_UPDATE, GEvent.SEALED_BOOK_FETTER],
  into: "takeSkill",
  skills: () => App.skill.skillInalyInfo.flatMap(skillInSlot),
  finish: computeSkill,
  announce: () => DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE),
});
