/*
 * Lists the puzzle screens for the sweep. The stairs and the jumps are pages of activity groups,
 * opened once and then walked through tab by tab, while the new stairs are frames opened directly.
 * That works only on a day when both groups are offered, so the start moves the clock before
 * anything is opened.
 */
import { DAY } from "@sandbox/server/runtime";
import { activityTab, openActivities } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { JUMP_GROUP } from "@/pve/puzzles/jump/rules";
import { STAIRS_GROUP } from "@/pve/puzzles/stairs/rules";

/** On which both towers and the clouds are there. */
const DAY_OF_ALL = 10;

export default defineScreens({
  async start(game) {
    // Day 10 lies nine days after the first, so nine are skipped, and the login comes after that.
    await game.skip((DAY_OF_ALL - 1) * DAY);
    await game.login("veteran");
  },
  screens: {
    climbStairs: {
      open: openActivities(STAIRS_GROUP),
      tabs: {
        tower: {
          open: activityTab(ActivityType.ClimbStairs),
          popups: { help: "helpBtn", rewards: "boxBtn", prize: "bossBox" },
        },
        rank: activityTab(ActivityType.ClimbStairsRank),
      },
    },
    jumpGame: {
      open: openActivities(JUMP_GROUP),
      tabs: {
        clouds: { open: activityTab(ActivityType.JumpGame), popups: { help: "helpBtn", rewards: "boxBtn" } },
        rank: activityTab(ActivityType.JumpRank),
      },
    },
    newStairs: { frame: "NewClimbStairsChapterFrame", popups: { box: "boxBtn" } },
    newStairsTower: {
      // The tower frame needs to be told which stage to show, so it is opened with arguments
      // instead of by name alone.
      open: (game) =>
        game.evaluate(({ App }) => void App.ui.open("NewClimbStairsFrame", { chapter: 1, stype: 1 }), undefined),
    },
  },
});
