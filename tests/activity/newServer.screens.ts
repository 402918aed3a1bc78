/*
 * Lists three screens that are entered from the opening group, as they stand after two days. A tab
 * is either the name of something to tap or, where turnTo and turnToLine are used, a function that
 * moves the frame from the client.
 */
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { tapGrouped } from "@tests/support/steps";
import { TaskType } from "@/guide/task/protocol";

const DAY = 86_400_000;
const enter = (button: string) => (game: Game) => tapGrouped(game, "group_opening", button);

/** Their tabs are out of sight. */
const turnTo = (tab: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, tab) => SwitchHelps.openGameOpenRank(tab), tab);
/**
 * The frame is already open when a tab is turned to, so it is updated with the task type instead
 * of being opened again.
 */
const turnToLine = (type: number) => (game: Game) =>
  game.evaluate(({ App }, type) => void App.ui.updateFrame("NewServerFrame", [type]), type);

export default defineScreens({
  async start(game) {
    await game.skip(2 * DAY);
    await game.login("veteran");
  },
  screens: {
    gameOpenRank: {
      open: enter("game_open_rank"),
      tabs: { last: "gor_8", grades: "gor_3", stars: "gor_4", packs: turnTo(1), treasures: turnTo(2) },
    },
    serverGrowth: {
      open: enter("newservergrow"),
      tabs: { gifts: "每日好礼", team: "全服团购", firstDay: "nsg_day_1" },
    },
    serverTasks: {
      open: enter("new_server"),
      tabs: {
        power: "new_server_24",
        companions: turnToLine(TaskType.NewServerCompanions),
        towers: turnToLine(TaskType.NewServerTower),
      },
    },
  },
});
