/*
 * Runs the festival activity of the palace, whose conditions come in two kinds. Those that ask for
 * power are measured by the best power seen during the run, kept in p2; the others by p1, the
 * count of seat fights that the listener raises by one for each seatFought. A ranking board beside
 * them orders people by power, residents by the power in their progress.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { PalaceGoal } from "@/pvp/skyPalace/combined/rules";
import { RankType } from "@/social/ranks/RankType";
import { countActivity } from "../../activity/activities";
import { raceTerms } from "../../activity/raceBoards";
import { keepBest, unclaimedBy } from "../../activity/unclaimed";
import { powerOf } from "../../core/player/power";
import { peopleBoard } from "../../social/ranks/RankBoard";
import { seatFought } from "./seats";

const race = { list: RankType.COMB_LX_CAP_RANK, activity: ActivityType.PalaceRewards };

export default defineServerFeature({
  activityKinds: {
    [ActivityType.PalaceRewards]: {
      // Progress and untaken must pick the same field for a condition, or a reached reward would
      // not count as unclaimed.
      progress: (run, { condition }) =>
        condition.p1 === PalaceGoal.Power ? keepBest(run, powerOf(run.player), "p2") : run.state.actData.p1,
      untaken: unclaimedBy(({ conditionList: [condition] }, { actData }) =>
        condition?.p1 === PalaceGoal.Power ? actData.p2 : actData.p1,
      ),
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
