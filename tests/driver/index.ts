import { test as base, expect } from "@playwright/test";
import { Game } from "./Game";
import { JourneySandbox } from "./JourneySandbox";

export type { Game };
export { expect };

interface Fixtures {
  sandbox: JourneySandbox;
  /** The journey's player. */
  game: Game;
  /** Seats one more player, at a device of their own. */
  newGame(): Promise<Game>;
}

/** Playwright's `test`, with a fresh sandbox. It also fails on a console error, a missing asset or a server fault. */
export const journey = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's dependencies from this pattern
  sandbox: async ({}, use) => {
    const sandbox = new JourneySandbox();
    await sandbox.start();
    await use(sandbox);
    await sandbox.dispose();
    expect(sandbox.problems.verdict(), "errors during the journey").toEqual([]);
  },

  newGame: async ({ browser, sandbox }, use, info) => {
    const games: Game[] = [];
    await use(async () => {
      const game = await Game.on(await browser.newPage(), sandbox);
      games.push(game);
      return game;
    });
    for (const [index, game] of games.entries()) {
      // A page that is too broken to draw has its own errors to tell.
      if (info.status === "failed") await game.screenshot(info.outputPath(`player-${index + 1}.png`)).catch(() => {});
      await game.close();
    }
  },

  game: async ({ newGame }, use) => use(await newGame()),
});
