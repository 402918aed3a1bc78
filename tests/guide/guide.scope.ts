import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { NoviceArrowData } from "@/core/guide/NoviceArrowData";
import { eventStorySlot, MapStoryCampObiter } from "@/guide/story/MapStoryCampObiter";
import { SceneType } from "@/world/map/rules";
import { sceneTypes } from "@/world/scene/sceneTypes";

declare module "../driver/page/scope" {
  interface Scope {
    NoviceArrowData: typeof NoviceArrowData;
    grantTransformation: typeof grantTransformation;
    makeArenaAStoryCamp: typeof makeArenaAStoryCamp;
  }
}

/** Gives the plain boss arena these stories, by phase. */
function makeArenaAStoryCamp(stories: Record<number, string>): void {
  Object.assign(sceneTypes.get(SceneType.BossArena) ?? {}, { controller: MapStoryCampObiter });
  eventStorySlot.get = () => (phase) => stories[phase];
}

/** Puts a transformation with a borrowed icon on the bar of big skills, a minute from being ready. */
function grantTransformation(): void {
  const temp = { id: skillIdOf(2001, 1), name: "", mtype: SkillType.PhantomGod, cd: 60 };
  skillSource({
    events: [],
    into: "phantomGodSkill",
    skills: () => [{ temp, grade: 1 }],
    finish: (skill) => Object.assign(skill, { atkTime: GApp.timer + 60_000 }),
    announce: () => DispatcherManager.dispatch(GEvent.SKILL_SVO_UPDATE),
  }).rebuild(App.skillai);
}

export { grantTransformation, makeArenaAStoryCamp, NoviceArrowData };
