import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { JUMP_GROUP } from "@/pve/puzzles/jump/rules";
import { STAIRS_GROUP } from "@/pve/puzzles/stairs/rules";

/** On which both towers and the clouds are there. */
const DAY_OF_ALL = 10;

const tabOf = (type: number) => `activity_${type}`;
const openGroup = (group: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, group) => SwitchHelps.openFunnyFrame(group), group);

export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.skip((DAY_OF_ALL - 1) * DAY);
    await game.reload();
  },
  screens: {
    climbStairs: {
      open: openGroup(STAIRS_GROUP),
      tabs: {
        tower: { open: tabOf(ActivityType.ClimbStairs), popups: { help: "helpBtn", rewards: "boxBtn" } },
        rank: tabOf(ActivityType.ClimbStairsRank),
      },
    },
    jumpGame: {
      open: openGroup(JUMP_GROUP),
      tabs: {
        clouds: { open: tabOf(ActivityType.JumpGame), popups: { help: "helpBtn", rewards: "boxBtn" } },
        rank: tabOf(ActivityType.JumpRank),
      },
    },
    newStairs: { frame: "NewClimbStairsChapterFrame" },
    newStairsTower: {
      open: (game) =>
        game.evaluate(({ App }) => void App.ui.open("NewClimbStairsFrame", { chapter: 1, stype: 1 }), undefined),
    },
  },
});
