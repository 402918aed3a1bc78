import { setFlagsFromString } from "node:v8";
import { test as base, expect, type TestInfo } from "@playwright/test";
import { Game } from "./Game";
import { JourneySandbox } from "./JourneySandbox";
import { UsedDevices } from "./UsedDevices";

export type { Game };
export { expect };

// A worker runs most of the server only now and then. Eight times V8's usual patience keeps it from optimising all that.
setFlagsFromString("--interrupt-budget=540000");

/** No fixture of the worker's: Playwright would start another worker for each test that does without it. */
const usedDevices = new UsedDevices();

interface Fixtures {
  sandbox: JourneySandbox;
  /** The journey's player. */
  game: Game;
  /** In place of `game`, to measure memory or test the renderer: a device never used before, and no shortcuts. */
  plainGame: Game;
  /** Seats one more player, at a device of their own. */
  newGame(): Promise<Game>;
}

/** Playwright's `test`, with a fresh sandbox. It also fails on a console error, a missing asset or a server fault. */
export const journey = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads a fixture's dependencies from this pattern
  sandbox: async ({}, use) => {
    const sandbox = new JourneySandbox();
    await sandbox.start(usedDevices.port);
    usedDevices.port = sandbox.current.port;
    await use(sandbox);
    await sandbox.dispose();
    expect(sandbox.problems.verdict(), "errors during the journey").toEqual([]);
  },

  newGame: async ({ browser, sandbox, viewport, deviceScaleFactor, hasTouch, userAgent }, use, info) => {
    const settings = JSON.stringify([viewport, deviceScaleFactor, hasTouch, userAgent]);
    const games: Game[] = [];
    await use(async () => {
      const game = await Game.on((await usedDevices.take(settings)) ?? (await browser.newPage()), sandbox);
      games.push(game);
      return game;
    });
    for (const [index, game] of games.entries()) {
      await pictureFailure(game, `player-${index + 1}`, info);
      const page = await game.leave();
      if (page) await usedDevices.keep(page, settings);
    }
  },

  game: async ({ newGame }, use) => use(await newGame()),

  plainGame: async ({ browser, sandbox }, use, info) => {
    const game = await Game.on(await browser.newPage(), sandbox);
    game.forgoShortcuts();
    await use(game);
    await pictureFailure(game, "player", info);
    await game.leave();
  },
});

async function pictureFailure(game: Game, name: string, info: TestInfo): Promise<void> {
  // A page that is too broken to draw has its own errors to tell.
  if (info.status === "failed") await game.screenshot(info.outputPath(`${name}.png`)).catch(() => {});
}
