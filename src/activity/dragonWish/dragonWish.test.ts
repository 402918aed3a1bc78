/*
 * Checks the pure rules of the dragon wish with small tables of cases: the balls, the size of the
 * greater draw, the dragon's growth, the previews, the card faces and the player names. Only the
 * previews write to the shared configuration, which is reset after each test.
 */
import { afterEach, expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { parseCosts } from "@/draw/shared/prices";
import {
  ballFlashes,
  cardFace,
  dragonStage,
  drawsAtOnce,
  litBalls,
  nameWithoutServer,
  wishesToGrow,
  wishPreviews,
} from "./rules";

const PREVIEWS = ["DRAGONWISH_PRE", "DRAGONWISH_STEP1", "DRAGONWISH_STEP2", "DRAGONWISH_STEP3", "DRAGONWISH_STEP4"];
afterEach(() => {
  for (const name of PREVIEWS) TemplateManager.setConfigValue(name, "");
});

const balls = [1, 2, 3, 4, 5, 6, 7];

it.each([
  [14, 0, 0],
  [13, 0, 6],
  [13, 2, 7],
])("after %i draws with %i wishes left, %i balls are lit", (draws, wishes, lit) => {
  // With a wish in hand all seven are lit, whatever the count. Without one the rest counts: 13 % 7
  // = 6, and 14 % 7 = 0.
  expect(litBalls({ draws, wishes })).toBe(lit);
});

it.each([
  ["one draw ends the circle", { draws: 6, wishes: 0 }, { draws: 7, wishes: 1 }, true, [7]],
  ["one draw in between", { draws: 7, wishes: 1 }, { draws: 8, wishes: 1 }, true, [1]],
  ["many draws earn a wish", { draws: 3, wishes: 0 }, { draws: 10, wishes: 1 }, false, balls],
  ["a wish is made", { draws: 7, wishes: 1 }, { draws: 7, wishes: 0 }, true, []],
])("flashes the right balls when %s", (_case, before, now, isOneDraw, flashing) => {
  // A draw that ends the circle has 7 % 7 = 0, which must be read as ball 7. Going from 3 to 10
  // draws would point to ball 3 alone, but the gained wish lights them all. Spending a wish leaves
  // the draws unchanged and flashes nothing.
  expect(balls.filter((ball) => ballFlashes(ball, before, now, isOneDraw))).toEqual(flashing);
});

it.each([
  [100, true, 70],
  [30, true, 30],
  [3, true, 3],
  [0, true, 7],
  [30, false, 7],
])("with %i pearls and quick mode %s, the greater button draws %i times", (held, isQuick, draws) => {
  // 100 pearls would pay for more, but quick mode stops at 10 circles of 7. With 0 pearls nothing
  // can be paid for, so the button falls back to one circle, as it does outside quick mode.
  expect(drawsAtOnce(parseCosts("1,9,1|7,9,7"), held, isQuick)).toBe(draws);
  // The number of draws does not hang on a price of one each.
  expect(drawsAtOnce(parseCosts("1,9,2|7,9,14"), 2 * held, isQuick)).toBe(draws);
});

it("lets the dragon grow by the wishes that each stage takes", () => {
  const steps = [3, 5, 8];
  // The steps add up to 3, 8 and 16 wishes, the points at which stages 2, 3 and 4 begin. So 7 is
  // still stage 2, and 40 goes no higher than 4.
  expect([0, 2, 3, 7, 8, 16, 40].map((granted) => dragonStage(steps, granted))).toEqual([1, 1, 2, 2, 3, 4, 4]);
  // Of 4 wishes, 3 fill the first stage and 1 counts for the second, which lacks 5 - 1 = 4. The
  // third has none yet and lacks all 8.
  expect([1, 2, 3].map((stage) => wishesToGrow(steps, 4, stage))).toEqual([0, 4, 8]);
});

it("keeps the quality of each preview when one is not configured", () => {
  for (const name of PREVIEWS.slice(1)) TemplateManager.setConfigValue(name, `${name}_a|${name}_b`);
  // Quality comes from a name's place in the full list, before gaps are dropped. Without
  // `DRAGONWISH_PRE` the steps still hold 2 to 5 and do not move down to 1.
  expect(wishPreviews(2).map(({ quality }) => quality)).toEqual([5, 4, 3, 2]);
  expect(wishPreviews(2)[0]?.preId).toBe("DRAGONWISH_STEP4_b");
});

it("shows the goods of a card, and a currency as its amount", () => {
  const [gold, chest] = [`${Currency.gold},500`, "300100001,2"];
  const face = (text: string) => Object.values(cardFace(text)).map((goods) => goods?.tid);
  expect(face(gold)).toEqual([Currency.gold]);
  expect(face(`${gold}|${chest}`)).toEqual([300_100_001, Currency.gold]);
  expect(face(`${chest}|${gold}`)).toEqual([300_100_001, Currency.gold]);
  // Of two currencies the first becomes the amount and the second the icon. `Object.values` lists
  // `shown` before `extra`, hence the order.
  expect(face(`${gold}|${Currency.point},9`)).toEqual([Currency.point, Currency.gold]);
});

it.each([
  ["S1.ann", "ann"],
  ["ann", "ann"],
  ["S1.a.n.n", "a.n.n"],
])("reads %s as the player %s", (name, player) => {
  // A name without a dot stays whole, because `indexOf` gives -1 and the slice starts at 0. Later
  // dots belong to the player's name.
  expect(nameWithoutServer(name)).toBe(player);
});
