/*
 * Describes the new year's frame with its tabs and popups for the sweep. `start` moves to the
 * event's days before the login, hands out firecrackers and finishes the trial, without which the
 * camp's tab would not be there to tap. Tabs in view are tapped, and the others are reached
 * through `turnTo`.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { receive } from "@tests/support/steps";
import { NewYearTab } from "@/draw/newYear/protocol";
import { HuntGoods } from "@/draw/newYear/rules";
import { dismissRewards } from "../pve/worldSteps";
import { BEFORE_NEW_YEAR, finishTrial, openNewYear } from "./newYearSteps";

/** Its button lies out of sight. */
const turnTo = (tab: NewYearTab) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, tab) => void SwitchHelps.openNewYearMain(tab), tab);

export default defineScreens({
  async start(game) {
    await game.skip(BEFORE_NEW_YEAR);
    await game.login("veteran");
    await receive(game, HuntGoods.firecracker, 5);
    await finishTrial(game);
    await game.advance(2000);
  },
  screens: {
    newYear: {
      async open(game) {
        // Opening the frame may bring rewards. They get 800 ms to appear and are then dismissed,
        // as they would otherwise lie over the page.
        await openNewYear(game, 0);
        await game.advance(800);
        await dismissRewards(game);
      },
      // Closes whatever is open, so nothing of this frame is left over for what follows.
      close: (game) => game.evaluate(({ App }) => App.ui.closeAll()),
      popups: { odds: "helpBtn" },
      tabs: {
        tasks: "任务",
        hunter: { open: "newYearTab2", popups: { tier: "RewardTrackNode[4] > item" } },
        trial: "newYearTab3",
        camp: "newYearTab4",
        shop: turnTo(NewYearTab.Shop),
        rebate: turnTo(NewYearTab.Rebate),
        bossRebate: turnTo(NewYearTab.BossRebate),
      },
    },
  },
});
