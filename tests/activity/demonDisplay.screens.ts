/*
 * Sweeps the pages of the demon display and its defence in the first edition. Trial tasks are
 * finished beforehand, so the pages have progress to show. Some tabs are tapped, the others are
 * reached through the client's own link function.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { DemonPage } from "@/activity/demonDisplay/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { TaskType } from "@/guide/task/protocol";
import { finishTasks, loginAtEdition } from "./demonSteps";

/**
 * Pages are numbered from 1 in `DemonPage` but from 0 in the link function.
 */
const turnTo = (page: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, page) => void SwitchHelps.openDemonDisplay(page), page - 1);

export default defineScreens({
  async start(game) {
    await loginAtEdition(game, 1);
    await finishTasks(game, TaskType.DemonTrial, 4);
    await game.advance(12_000);
  },
  screens: {
    demonDisplay: {
      frame: UIConst.DEMON_DISPLAY_MAIN,
      tabs: {
        trial: "demonTab2",
        camp: "demonTab3",
        shop: turnTo(DemonPage.Shop),
        charge: turnTo(DemonPage.Charge),
        pass: turnTo(DemonPage.Pass),
        feedback: turnTo(DemonPage.Feedback),
        draw: { open: turnTo(DemonPage.Draw), popups: { odds: "descBtn" } },
        packs: turnTo(DemonPage.Packs),
      },
    },
    demonDefence: { frame: "DemonsDefendFrame", popups: { tasks: "tasksBtn" }, tabs: { awards: "奖励" } },
  },
});
