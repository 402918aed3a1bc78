/*
 * Plays the same fight at high and at low display quality and checks that the setting changes what
 * is drawn but not what happens. Each run loads its own modules and uses the same random seed, and
 * spies gather numbers, words and effects while the ticker runs, so the two outcomes can be
 * compared whole.
 */
import { expect, it, vi } from "vitest";
import { DisplayQuality } from "@/core/settings/protocol";

/** Forty seconds against one monster, in a client of its own so that both fights begin at the same time. */
async function fightAt(qua: number) {
  // Modules loaded earlier keep their old instances, so whatever holds state has to be imported
  // after this call; the quality constants can stay outside.
  vi.resetModules();
  const { startFightApp, spawn } = await import("@tests/battle/arena");
  const { App } = await import("@/core/App");
  const { SettingsPush } = await import("@/core/settings/protocol");
  const { random, ticker } = await import("@/engine");
  const { DamageAction2 } = await import("../damage/DamageAction2");
  const { DamageBuffTxt } = await import("../damage/DamageBuffTxt");

  const { app, inlay } = await startFightApp();
  app.push(SettingsPush.stored, { qua });
  inlay(1, 2, 3, 4);
  random.seed(3);
  const numbers = vi.spyOn(DamageAction2, "do").mockImplementation(() => {});
  const words = vi.spyOn(DamageBuffTxt.prototype, "start");
  const effects = vi.spyOn(App.avatarLayer, "addEffect");
  const monster = spawn(60, { hp: 1_000_000, def: 20 });
  monster.showBuffWord("frost");
  const player = App.player.playerHandler.enter(() => {
    const attack = player.attack(monster);
    if (attack) monster.bruise(attack);
  });
  player.waitNextAction();
  ticker.step(40_000);

  const results = {
    life: monster.data.attr.lefthp,
    x: monster.x,
    numbers: numbers.mock.calls,
    words: words.mock.calls,
  };
  // Kept apart from the results because it is meant to differ: above 60 at high quality, 0 at low.
  return { results, effects: effects.mock.calls.length };
}

it("a fight at low quality has the same results, and no effects", async () => {
  const high = await fightAt(DisplayQuality.High);
  const low = await fightAt(DisplayQuality.Low);
  expect(high.results.numbers.length).toBeGreaterThan(60);
  expect(high.results.words).toContainEqual(["frost", expect.any(Number), expect.any(Number)]);
  expect(high.effects).toBeGreaterThan(60);
  expect(low).toEqual({ results: high.results, effects: 0 });
});
