import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import { sumOf } from "@/core/utils/lists";
import type { TreasuryPool } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The prices of one draw, of ten, and of a new pool before the old one is empty. */
    IMMORTAL_THOUSE_PRICE: number[];
    /** What a pool is dealt from: "goods id,amount,drops|…" by slot. The first three are the great prizes. */
    TREASURY_POOL: number[][];
  }
}
ConfigManager.instance.define("IMMORTAL_THOUSE_PRICE", asNumbers);
ConfigManager.instance.define("TREASURY_POOL", asNumberRows);

export const TEN = 10;

export function treasuryPrices(): { one: number; ten: number; refresh: number } {
  const [one = 0, ten = 0, refresh = 0] = ConfigManager.instance.getDataByName("IMMORTAL_THOUSE_PRICE") ?? [];
  return { one, ten, refresh };
}

export const slotsOf = ({ ag }: TreasuryPool): number[] => Object.keys(ag).map(Number);

/** The drops taken of a slot. */
export const takenOf = ({ bg }: TreasuryPool, slot: number): number => bg?.[slot]?.s ?? 0;

export const leftOf = (pool: TreasuryPool, slot: number): number => (pool.ag[slot]?.s ?? 0) - takenOf(pool, slot);

export const dropsLeft = (pool: TreasuryPool): number => sumOf(slotsOf(pool), (slot) => leftOf(pool, slot));

/** Every pool is dealt alike, so there is nothing to gain by another in place of an untouched one. */
export const isUntouched = (pool: TreasuryPool): boolean => slotsOf(pool).every((slot) => takenOf(pool, slot) === 0);

/** Ten at once are cheaper. The last few cost what they do one by one. */
export function priceOf(count: number): number {
  const { one, ten } = treasuryPrices();
  return count === TEN ? ten : one * count;
}
