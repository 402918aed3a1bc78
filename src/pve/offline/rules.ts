/*
 * Holds the arithmetic of the offline income and the sweeps, apart from any state. RaidManager
 * passes in the record, the counts and the clock, while the free and paid allowances come from
 * configuration and the player's privilege.
 */
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { DAY_SECONDS } from "@/core/time/units";
import { clamp } from "@/engine/math";
import { ANY_EQUIPMENT, IncomeBag, type OfflineRecord, SWEEP_PRIVILEGE } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How many bags of each kind an hour brings. */
    BAGS_PER_HOUR: Readonly<Record<"edlt" | "mdlt" | "adlt", number>>;
  }
}

const MAX_OFFLINE_SECONDS = DAY_SECONDS;
/** Less than this earns nothing yet, which leaves time to sweep after receiving. */
export const MIN_OFFLINE_SECONDS = 600;
export const SWEEP_SECONDS = 7200;

const PRICE = { base: 300, step: 200, doublings: 6, cap: 1600 };

/**
 * The order here is the order in which goods are listed.
 */
const INCOME_GOODS = [
  ["gp", Currency.gp],
  ["gold", Currency.gold],
  ["faiCount", Currency.fairyism],
  ["eq", ANY_EQUIPMENT],
  ["aura", Currency.lingqi],
  ["edlt", IncomeBag.Smith],
  ["mdlt", IncomeBag.Herbalist],
  ["adlt", IncomeBag.Refiner],
] as const;

/**
 * Leaves out the fields that are not earnings; a whole OfflineRecord still fits.
 */
export type Income = Omit<OfflineRecord, "r_t" | "mwc" | "box">;

export function incomeGoods(income: Income): GoodsAmount[] {
  return INCOME_GOODS.map(([field, tid]) => ({ tid, count: income[field] ?? 0 })).filter(({ count }) => count > 0);
}

export function offlineSeconds(since: number, now: number): number {
  return clamp(now - since, 0, MAX_OFFLINE_SECONDS);
}

/**
 * The step doubles with each paid sweep, and the capped sum is halved. With none paid the exponent
 * is -1: 300 + 100 = 400, so 200. With four paid, 300 + 1600 = 1900 is capped to 1600, so 800.
 */
export function sweepPrice(paidSweeps: number): number {
  const full = Math.trunc(PRICE.base + PRICE.step * 2 ** Math.min(PRICE.doublings, paidSweeps - 1));
  return Math.trunc(Math.min(full, PRICE.cap) / 2);
}

/** The next sweep, and how many are left of both kinds. */
export interface SweepOffer {
  isFree: boolean;
  price: number;
  left: number;
}

/** Nothing where sweeps are not configured. */
export function sweepOffer(count: number, paidSweeps: number, test: ConditionTest): SweepOffer | undefined {
  const configured = TemplateManager.getConfigValue("FAST_SWEEP");
  if (!configured) return undefined;
  const [baseFree = 0, paid = 0] = asNumbers(configured);
  // The count covers both kinds, so count less paidSweeps is the number of free ones used. With
  // one free and three paid allowed, a count of 3 with 2 paid gives 1 < 1, so the next is not
  // free, and 4 - 3 = 1 is left.
  const free = baseFree + PrivilegeTempCate.instance.getTotalRewardByMas(SWEEP_PRIVILEGE, test);
  return { isFree: count - paidSweeps < free, price: sweepPrice(paidSweeps), left: free + paid - count };
}
