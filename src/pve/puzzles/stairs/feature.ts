/*
 * Registers the climbing stairs with the rest of the game: the red dot check, the pages of the
 * activity and of its ranking, and the rank mode. The pages are imported lazily, so their code is
 * loaded only when needed.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { raceRewards } from "@/activity/races/raceRewards";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { hasAllPlays } from "../hasAllPlays";

const stairsChecks = {
  checkClimbStairsRp(activity = App.funny.getClimbStairsVo()): boolean {
    // Either ground is enough, hasReceiveBag or a full set of plays. The saved climb may be
    // absent, in which case hasAllPlays gets undefined for the plays; with no activity the result
    // is false.
    return Boolean(activity?.hasReceiveBag || (activity && hasAllPlays(activity, activity.actData.p5.climb?.plays)));
  },
};

type StairsChecks = typeof stairsChecks;

/**
 * Merges the checks into the shared interface, so a check added to stairsChecks is typed there
 * too.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends StairsChecks {}
}

export default defineFeature({
  register() {
    addRedPointChecks(stairsChecks);
    addActivityPages({
      [ActivityType.ClimbStairs]: {
        page: lazyPage("ClimbStairsView", () => import("./views/ClimbStairsView")),
        redDot: stairsChecks.checkClimbStairsRp,
      },
      [ActivityType.ClimbStairsRank]: {
        page: lazyPage("ClimbStairsRankView", () => import("./views/ClimbStairsRankView")),
        redDot: () => false,
      },
    });
    addRankMode(RankType.CLIMBSTAIRS_RANK, {
      title: "climbstairs_1",
      power: "11",
      score: "climbstairs_3",
      rewards: raceRewards(RankType.CLIMBSTAIRS_RANK),
      // A function, so the end is read from the activity at each call; it is undefined while there
      // is no ranking.
      endSecond: () => App.funny.getClimbStairsRankVo()?.showEnd,
    });
  },
});
