import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { COUPLE_COIN } from "../model/rules";

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas {
    cpSkipPass: typeof cpSkipPass;
  }
}

export const LAST_FLOOR = 100;

/** Whoever clears a floor so fast skips others. */
export const QUICK_SECONDS = 14;

const SKIPPED = { first: 4, least: 2 };

/** The floors that a quick victory takes at once, on the visit's first floor, second floor and so on. */
export function cpSkipPass(fought: number): number {
  return Math.max(SKIPPED.least, SKIPPED.first + 1 - fought);
}

const FLOORS_PER_COIN = 5;
const GOLD_PER_FLOOR = 1500;

/** What a floor gives to each of the two. */
export const copyRewards = (floor: number): GoodsAmount[] => [
  { tid: COUPLE_COIN, count: 2 + Math.floor(floor / FLOORS_PER_COIN) },
  { tid: Currency.gold, count: GOLD_PER_FLOOR * (floor + FLOORS_PER_COIN) },
];
