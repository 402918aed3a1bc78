/*
 * Reads two sets of skills from App.skill: the big skill in use and the shentong that have stars.
 * Each source names the events that change it, the place its skills go into and a function that
 * lists them afresh; an empty list means that it adds nothing.
 */
import { skillFamily } from "@/battle/records/skillTables";
import { SkillTrack } from "@/battle/skills/protocol";
import { type OwnedSkill, skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

/** A big skill grows with its stars up to this level. */
const TOP_BIG_SKILL_LEVEL = 10;

function bigSkill(): OwnedSkill[] {
  const used = App.skill.getCurrIll();
  const star = App.skill.getBigSkillCurrStar(used);
  if (star === 0) return [];
  // The template stops at level 10 while the grade keeps the real star, so star 12 gives template
  // 10 with grade 12.
  return [{ temp: skillOfItem(SkillTrack.BigStar, used, Math.min(star, TOP_BIG_SKILL_LEVEL)), grade: star, sort: 1 }];
}

export const bigSkillSource = skillSource({
  events: [GEvent.BIG_SKILL_UPGRADE, GEvent.BIG_SKILL_USE],
  into: "takeSkill",
  skills: bigSkill,
  announce: () => DispatcherManager.dispatch(GEvent.BIGSKILL_SVO_UPDATE),
});

function wornShentong(sonType: number): OwnedSkill | [] {
  const star = App.skill.getShenTongStar(sonType);
  const temp = star > 0 ? skillOfItem(SkillTrack.ShentongStar, sonType, star) : undefined;
  // The empty array vanishes in the flatMap below, so a shentong without a star or a template
  // leaves no gap.
  return temp ? { temp, grade: star, eff: StaticData.SKILL_INFO[skillFamily(temp.id)]?.attack } : [];
}

/** The skills that join the inlaid ones while the player is transformed. */
export const shentongSource = skillSource({
  events: [GEvent.SHEN_TONG_UPG, GEvent.SHEN_TONG_WITH],
  into: "phantomTaleSkill",
  skills: () => App.skill.shenTongInfo.flatMap(wornShentong),
});
