import { display } from "@sandbox/server/activity/demonDisplay/edition";
import { claimTasks, countTask, heldTasks } from "@sandbox/server/guide/tasks/taskBook";
import type { Game } from "@tests/driver";

const DAY = 86_400_000;
const FIRST_DAY = 2 * DAY;

/** Goes to the first day of an edition, with the display open. */
export async function skipToEdition(game: Game, edition: number): Promise<void> {
  await game.skip(FIRST_DAY + (edition - 1) * 7 * DAY);
  await game.advance(2000);
}

/** Does and claims the first so many tasks of a list. */
export const finishTasks = (game: Game, taskType: number, count: number) =>
  game.onServer((player) => {
    const rows = heldTasks(player, taskType).slice(0, count);
    for (const { type, mv } of rows) countTask(player, type, mv);
    claimTasks(player, taskType, rows);
  });

export const storedDisplay = (game: Game) => game.onServer((player) => structuredClone(display.of(player)));
