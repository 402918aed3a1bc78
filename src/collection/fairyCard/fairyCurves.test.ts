/*
 * Pins the exp that grades cost by quality, and the per mille worth of a card with and without
 * coefficients.
 */
import { expect, test } from "vitest";
import { calExpCost, calPrecent } from "./fairyCurves";

// Quality 3 has no base of its own and takes 750: grade 10 comes to about 16.5 exp, rounded to 15.
test.each([
  [3, 1, 4],
  [7, 2, 20],
  [3, 10, 15],
  [9, 1, 4],
])("a card of quality %i pays for grade %i with %i exp", (qua, grade, cost) => {
  expect(calExpCost(grade, { qua })).toBe(cost);
});

// Without `p5` and `p6` the sum is NaN, so the fallback of 1000 a grade gives 3000.
test("a card's worth grows with its grades, and evenly without coefficients", () => {
  const card = { p5: 0.01, p6: 0.05 };
  expect([calPrecent(1, card), calPrecent(2, card), calPrecent(3, {})]).toEqual([1260, 2710, 3000]);
});
