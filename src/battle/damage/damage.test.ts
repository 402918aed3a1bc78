/*
 * Checks damage numbers from the call to the screen: which style a code gets, where a number
 * starts and ends, and when its view returns to the pool. The tests drive the real ticker by hand
 * and read the shown views from a spy on `registerDamage`, which numbers and buff words call as
 * they start. The arena, the pools and DamageConfig are shared, so tests that change them put them
 * back or clear the layer first.
 */
import { startArena } from "@tests/battle/arena";
import { afterEach, expect, test, vi } from "vitest";
import { App } from "@/core/App";
import { TICK_MS, ticker } from "@/engine";
import numbersFeature from "@/widgets/numbers/feature";
import { DamageCode } from "../records/DamageCode";
import { DamageAction, DamageAction2 } from "./DamageAction2";
import { DamageBuffTxt } from "./DamageBuffTxt";
import { damageText } from "./DamageCacheItem";
import { DamageConfig } from "./DamageConfig";
import { DamageView2 } from "./DamageView2";
import { DamageBruise, DamageCommon, DamageCrit, DamageShikigame } from "./damageMotions";
import damageFeature from "./feature";
import { numberRoom } from "./numberRoom";

const { Hit, Crit, Dodge, Hurt, Cudgel, Burn, Henshin } = DamageCode;

await startArena(numbersFeature, damageFeature);
/**
 * Yields no glyphs, but still records the text that was asked for.
 */
const spelt = vi.spyOn(App.bitmapNum, "getTextures").mockReturnValue([]);
const registered = vi.spyOn(App.avatarLayer, "registerDamage");
afterEach(() => registered.mockClear());

function lastNumber(): DamageView2 {
  const view = registered.mock.lastCall?.[0];
  if (view instanceof DamageView2) return view;
  throw new Error("No number was shown");
}

test.each([
  ["a plain hit", [0, 0, Hit], DamageCommon],
  ["a flag, wherever it stands in the list", [Hit, Crit], DamageCrit],
  ["an extra's flag, which leaves the hit's own number plain", [Cudgel, Hit], DamageCommon],
  ["the extra itself", Cudgel, DamageShikigame],
  ["a miss", [Dodge, Crit, Hit], DamageBruise],
])("the style of %s", (_, codes, motion) => {
  DamageAction2.do(codes, 10, 0, 0);
  expect(lastNumber()).toBeInstanceOf(motion);
});

test("a ranked code without a style takes the default, not the next of the list; an unknown one shows nothing", () => {
  DamageAction2.do(99, 10, 0, 0);
  expect(registered).not.toHaveBeenCalled();
  // Puts 99 at the top of the ranking, above Crit, while it still has no style. The ranking is
  // shared, so the entry is taken out again below.
  DamageConfig.$DAMAGE_ORDER.unshift(99);
  DamageAction2.do([Crit, 99], 10, 0, 0);
  DamageConfig.$DAMAGE_ORDER.shift();
  expect(lastNumber()).toBeInstanceOf(DamageCommon);
});

test("a set of bits takes the first style that shares one", () => {
  // Dodge heads the ranking, so the other bit cannot change the outcome. The value of 0 leaves the
  // word to stand alone.
  DamageAction.do(64 | Dodge, 0, 0, 0);
  expect(lastNumber()).toBeInstanceOf(DamageBruise);
});

// The ends follow from the motions. Hit rises 50 * 1.5 + 10 * 2 = 95, from 100 to 5. Crit drifts
// 60 * -0.75 = -45 sideways, as a positive factor sends it left, and 60 * 1.75 = 105 up.
test.each([
  [Hit, 72, { x: 100, y: 5, alpha: 0.5 }],
  [Crit, 60, { x: 55, y: -5, alpha: 0 }],
  [Hurt, 40, { x: 100, y: 60, alpha: 0 }],
])("code %i ends after %i ticks", (code, ticks, end) => {
  DamageAction2.do(code, 10, 100, 100, { angleXY: 1 });
  const view = lastNumber();
  ticker.step(ticks * TICK_MS);
  expect(view).toMatchObject({ x: expect.closeTo(end.x), y: expect.closeTo(end.y), alpha: expect.closeTo(end.alpha) });
  // One tick past the last step there is no pose left, and the view disposes itself.
  ticker.step();
  expect(view.parent).toBeNull();
});

test("a number that the map has swept away is used again, and only once", () => {
  DamageAction2.do(Burn, 1, 0, 0);
  const first = lastNumber();
  App.avatarLayer.clear();
  DamageAction2.do(Burn, 2, 0, 0);
  DamageAction2.do(Burn, 3, 0, 0);
  // The second number reuses the swept view. The third must get another, since the second still
  // shows; a view that had entered the pool twice would come back here.
  expect(registered.mock.calls.map(([view]) => view === first)).toEqual([true, true, false]);
});

test("numbers start clear of one another, and of the hero", () => {
  const hero = { x: 0, y: 100 };
  numberRoom.hero = hero;
  App.avatarLayer.clear();
  // The spy above yields no glyphs, so the size that the room check needs has to be given.
  vi.spyOn(DamageView2.prototype, "width", "get").mockReturnValue(60);
  vi.spyOn(DamageView2.prototype, "height", "get").mockReturnValue(30);
  // All four ask for the same spot, which lies within the hero's area.
  for (let blow = 0; blow < 4; blow++) DamageAction2.do(Hit, 10, 20, 0);
  const boxes = registered.mock.calls.flatMap(([view]) =>
    view instanceof DamageView2 ? { x: view.x, y: view.y } : [],
  );
  numberRoom.hero = undefined;
  // At least 1 means 40 apart sideways or 20 up and down, just under the 43.2 by 21.6 that a Hit
  // covers at its size of 0.72.
  const distances = boxes.flatMap((a, index) =>
    [hero, ...boxes.slice(0, index)].map((b) => Math.max(Math.abs(a.x - b.x) / 40, Math.abs(a.y - b.y) / 20)),
  );
  expect(boxes).toHaveLength(4);
  expect(Math.min(...distances)).toBeGreaterThanOrEqual(1);
});

test("the words of buffs that a unit gets almost at once can all be read", () => {
  App.avatarLayer.clear();
  const words = ["burning", "brittle", "dizzy"].map((key) => {
    const word = new DamageBuffTxt();
    word.start(key, 0, 0);
    ticker.step(3 * TICK_MS);
    return word;
  });
  // The words are now at ticks 15, 12 and 9, before any fades. From one common start they would be
  // only 6 apart.
  ticker.step(6 * TICK_MS);
  const gaps = words.flatMap((a, index) =>
    words.slice(0, index).map((b) => Math.max(Math.abs(a.x - b.x) / 50, Math.abs(a.y - b.y) / 28)),
  );
  expect(Math.min(...gaps)).toBeGreaterThanOrEqual(1);
});

test("a delayed number waits, and none is made while the fight is out of sight", () => {
  DamageAction2.delayDo2(Henshin, 7, 0, 0, 100);
  expect(registered).not.toHaveBeenCalled();
  ticker.step(120);
  expect(spelt).toHaveBeenLastCalledWith(expect.anything(), "7");
  App.avatarLayer.hide();
  DamageAction2.do(Hit, 1, 0, 0);
  App.avatarLayer.show();
  expect(registered).toHaveBeenCalledTimes(1);
});

test("long numbers are shortened, never upwards", () => {
  // 99,999 is still below ten of the smaller unit and stays in full; 129,999 is cut to 12.9, not
  // rounded to 13.
  expect([99_999, 100_000, 129_999, 1_250_000_000].map(damageText)).toEqual(["99999", "10万", "12.9万", "12.5亿"]);
});
