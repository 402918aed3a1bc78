import { claimTasks, countTask, heldTasks } from "@sandbox/server/guide/tasks/taskBook";
import type { Game } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import type { NewYearTab } from "@/draw/newYear/protocol";
import { TaskType } from "@/guide/task/protocol";

const DAY = 86_400_000;
/** From a new server's first day to the event's. */
export const BEFORE_NEW_YEAR = 9 * DAY;

export const openNewYear = (game: Game, tab: NewYearTab) => game.openFrame(UIConst.NEW_YEAR_MAIN, tab);

/** Does and claims every task of the trial. */
export const finishTrial = (game: Game) =>
  game.onServer((player) => {
    const rows = heldTasks(player, TaskType.NewYearTrial);
    for (const { type, mv } of rows) countTask(player, type, mv);
    claimTasks(player, TaskType.NewYearTrial, rows);
  });
