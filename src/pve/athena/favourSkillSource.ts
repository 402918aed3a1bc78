import { skillOfItem, skillSource } from "@/battle/skills/SkillSource";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { ATHENA, PlaneTrack } from "../godsPlane/protocol";

/** Before all others. */
const SORT = -1;

/** Athena fights for the player who has won her. */
export const favourSkillSource = skillSource({
  events: [GEvent.ATHENAFAVORINFO],
  into: "takeSkill",
  skills: () =>
    App.godsplane.getAthenaGrade() > 0
      ? [{ temp: skillOfItem(PlaneTrack.Favour, ATHENA, 1), grade: 1, sort: SORT }]
      : [],
});
