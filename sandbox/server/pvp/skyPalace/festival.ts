import { defineServerFeature, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { RankType } from "@/social/ranks/RankType";
import { countActivity } from "../../activity/activities";
import { raceTerms } from "../../activity/raceBoards";
import { nothing } from "../../activity/unclaimed";
import { powerOf } from "../../core/player/power";
import { peopleBoard } from "../../social/ranks/RankBoard";
import { seatFought } from "./seats";

const race = { list: RankType.COMB_LX_CAP_RANK, activity: ActivityType.PalaceRewards };

export default defineServerFeature({
  activityKinds: {
    [ActivityType.PalaceRewards]: {
      progress: ({ player, state }, { condition }) =>
        condition.p1 === PalaceGoal.Power ? powerOf(player) : state.actData.p1,
      untaken: nothing,
    },
  },
  rankBoards: {
    [race.list]: peopleBoard({
      ...raceTerms(race),
      score: powerOf,
      residentScore: ({ progress }) => progress.power,
    }),
  },
  listeners: [when(seatFought, (player) => countActivity(player, ActivityType.PalaceRewards, 1))],
});
