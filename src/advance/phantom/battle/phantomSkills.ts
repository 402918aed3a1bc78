/*
 * Gives the fight its phantom god skills through two sources: one yields the transformation
 * itself, the other a skill for each card on the fight map. Both read the current state from
 * App.phd.god when they list their skills. The transformation goes into takeSkill, where
 * transformation() finds it again for the gauge, and its announcement also puts the look of the
 * card on show into the hero's battle values.
 */
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { SkillType } from "@/battle/records/SkillType";
import { type OwnedSkill, skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { isopen } from "@/core/switches/switchTests";
import { PhantomSwitch, PhantomType } from "../protocol";
import { isLent } from "./TransformationGauge";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The transformed hero and his two blows, for a card that names none. */
    MORPH: string;
    MORPH_ATK_I: string;
    MORPH_ATK_II: string;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    PHD_SVO_UPDATE: [];
  }
}

const TRANSFORMATION = 15001;
const DEFAULT_GAUGE = 1000;
const SORT = 6;

export const transformation = () =>
  [...App.skillai.takeSkill.values()].find((skill) => skill.asSType(SkillType.PhantomGod));

function mainSkill(): OwnedSkill[] {
  if (!isopen(PhantomSwitch.God, false)) return [];
  const grade = isLent() ? 1 : App.phd.god.getMainSkillGrade();
  // At grade 0 the lookup still asks for level 1, while the entry keeps its grade of 0, at which
  // the gauge's update returns before it charges anything.
  return [{ temp: skillOfItem(PhantomType.mainSkill, MAIN_TRACK, Math.max(1, grade)), grade, sort: SORT }];
}

/** The hero takes the look of the card on show, and strikes as it does. */
function takeLook(): void {
  const { modulstr, p6, p7 } = App.phd.god.look ?? {};
  Object.assign(App.player.playerBattleVo, {
    morph: modulstr ?? StaticData.MORPH,
    morph_atk_i: String(p6 ?? StaticData.MORPH_ATK_I),
    morph_atk_ii: String(p7 ?? StaticData.MORPH_ATK_II),
  });
}

/** The transformation. It is cast only when it is handed in. */
const mainSkillSource = skillSource({
  events: [GEvent.PHD_MAIN_SKILL, GEvent.CHAPTER_CHANGE, GEvent.SWITCH_CHANGE],
  into: "takeSkill",
  queued: false,
  skills: mainSkill,
  finish(skill) {
    // A maxpoint of 0 marks a skill that is not set up yet, so this test must come before the next
    // line, which fills it in. The gauge counts from henshin_et or its last charge, whichever is
    // later, and so gains nothing for the time before now.
    if (skill.maxpoint === 0) App.player.playerBattleVo.henshin_et = GApp.timer;
    skill.maxpoint = skill.temp?.p1 || DEFAULT_GAUGE;
  },
  // The look is set before the event goes out, so that its listeners already find the new values.
  announce() {
    takeLook();
    DispatcherManager.dispatch(GEvent.BIGSKILL_SVO_UPDATE);
  },
});

/** Each fighting card lends its skill to the transformed hero. */
const cardSkillSource = skillSource({
  events: [GEvent.PHD_USE],
  into: "phantomGodSkill",
  skills: () =>
    Object.values(App.phd.god.getIllInfo()).map((card) => ({
      temp: skillOfItem(PhantomType.card, card, 0),
      grade: 1,
    })),
  finish: (skill) => Object.assign(skill, { sadid: TRANSFORMATION }),
  announce: () => DispatcherManager.dispatch(GEvent.PHD_SVO_UPDATE),
});

export const phantomSkillSources = [mainSkillSource, cardSkillSource];
