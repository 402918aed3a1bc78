/*
 * Pins down the sweep price, the limits of offline time and the list of income goods.
 */
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { incomeGoods, offlineSeconds, sweepPrice } from "./rules";

it("doubles the step of the sweep's price up to its cap", () => {
  expect([0, 1, 2, 3, 4, 10].map(sweepPrice)).toEqual([200, 250, 350, 550, 800, 800]);
});

// The start is fixed at 1000: 500 lies before it, 1100 gives 100, and 999,000 seconds are cut to a
// day.
it("counts at most a day, and nothing from a time that lies ahead", () => {
  expect([500, 1100, 1_000_000].map((now) => offlineSeconds(1000, now))).toEqual([0, 100, 86_400]);
});

// Aura is given first but listed last, and zero or absent kinds drop out.
it("lists only the kinds that were earned, in their fixed order", () => {
  expect(incomeGoods({ aura: 20, gold: 500, gp: 0, faiCount: 0, eq: 0 })).toEqual([
    { tid: Currency.gold, count: 500 },
    { tid: Currency.lingqi, count: 20 },
  ]);
});
