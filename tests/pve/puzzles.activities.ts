/*
 * Gives the activity cases of the puzzles, none with a claim step; NewClimbStairs alone brings its
 * own way to open.
 */
import { defineActivityCases } from "@tests/activity/defineActivityCases";
import { ActivityType } from "@/activity/model/ActivityType";

export default defineActivityCases({
  [ActivityType.ClimbStairs]: { claim: null },
  [ActivityType.ClimbStairsRank]: { claim: null },
  [ActivityType.JumpGame]: { claim: null },
  [ActivityType.JumpRank]: { claim: null },
  [ActivityType.NewClimbStairs]: {
    open: (game) => game.evaluate(({ App }) => void App.ui.open("NewClimbStairsChapterFrame")),
    claim: null,
  },
});
