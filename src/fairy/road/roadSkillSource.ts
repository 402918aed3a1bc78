import { skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { roadSkill } from "./rules/training";

const SORT = 20;

/** The skill of the player's road, from the first step on. It takes its turn among the inlaid ones. */
export const roadSkillSource = skillSource({
  events: [GEvent.FAIRY_ROAD_STEP],
  into: "takeSkill",
  skills() {
    const { fairyRoadType: type, fairyRoadStep: grade } = App.fairyroad;
    return grade > 0 ? [{ temp: roadSkill(type, grade), grade, sort: SORT }] : [];
  },
});
