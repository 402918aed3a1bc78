import { allStacks } from "@sandbox/server/core/goods/stacks";
import { lookOf } from "@sandbox/server/core/player/look";
import { profileOf } from "@sandbox/server/core/player/profile";
import { SECOND } from "@sandbox/server/runtime";
import { expect, type Game } from "@tests/driver";
import { NOT_RECORDS } from "./notRecords";
import type { Facts } from "./records.scope";
import { size } from "./soak";

/** Fails unless the client's goods and player record equal those that the server has stored. */
export async function expectSameGoods(game: Game): Promise<void> {
  const stored = await game.onServer((player) => ({
    // The body comes with the look.
    profile: { ...profileOf(player), b: lookOf(player).b },
    stacks: allStacks(player),
  }));
  const [server, client] = await game.evaluate(({ goodsFacts }, stored) => goodsFacts(stored), stored);
  expect.soft(differences(client, server), "the client's goods and player record → the server's").toEqual([]);
}

/** Besides the goods, holds every model of `App` against that of a fresh login, for which it reloads the page. */
export async function expectSameAsServer(game: Game): Promise<void> {
  // Some progress is sent only once a second.
  await game.advance(SECOND);
  await expectSameGoods(game);
  const readModels = () => game.evaluate(({ modelFacts }, skipped) => modelFacts(skipped), NOT_RECORDS);
  const played = await readModels();
  await game.reload();
  const fresh = await readModels();
  // A field that a login leaves empty is most often a screen's own state. Only the long form asks that it be listed.
  const filled = new Set(Object.keys(fresh).map(fieldOf));
  const counts = size({ ci: (line: string) => filled.has(fieldOf(line)), soak: () => true });
  expect.soft(differences(played, fresh).filter(counts), "the models after play → after a login").toEqual([]);
}

/** The "model.field" with which a path begins. */
const fieldOf = (path: string) => path.split(/[.:]/, 2).join(".");

function differences(before: Facts, after: Facts): string[] {
  return Object.keys({ ...before, ...after })
    .filter((path) => before[path] !== after[path])
    .map((path) => `${path}: ${before[path]} → ${after[path]}`);
}
