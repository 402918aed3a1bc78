import { display } from "@sandbox/server/activity/demonDisplay/edition";
import { claimTasks, countTask, heldTasks } from "@sandbox/server/guide/tasks/taskBook";
import type { Game } from "@tests/driver";

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** The first of an edition's days on a server. */
export const dayOfEdition = (edition: number): number => 3 + (edition - 1) * 7;

/** The display lets in only those who have been online for a while. */
export async function awaitDisplay(game: Game): Promise<void> {
  await game.skip(HOUR);
  await game.advance(2000);
}

/** The veteran comes on the first day of an edition, with the display open. */
export async function loginAtEdition(game: Game, edition: number): Promise<void> {
  await game.skip((dayOfEdition(edition) - 1) * DAY);
  await game.login("veteran");
  await awaitDisplay(game);
}

/** Does and claims the first so many tasks of a list. */
export const finishTasks = (game: Game, taskType: number, count: number) =>
  game.onServer((player) => {
    const rows = heldTasks(player, taskType).slice(0, count);
    for (const { type, mv } of rows) countTask(player, type, mv);
    claimTasks(player, taskType, rows);
  });

export const storedDisplay = (game: Game) => game.onServer((player) => structuredClone(display.of(player)));
