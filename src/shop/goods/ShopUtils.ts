import type { ShopLimits } from "@/core/utils/StringUtil";

/** The first limit that is set judges a row. */
const LIMITS = [
  ["storage", "lb"],
  ["storaged", "db"],
  ["storagew", "wb"],
  ["storagem", "mb"],
  ["storagel", "lb"],
] as const;
const UNLIMITED = 999;

const limitOf = (row: ShopLimits | undefined) => LIMITS.find(([limit]) => row?.[limit]);

/** How often a row of a shop may be bought. */
export const ShopUtils = {
  /** 0 for a row without a limit. */
  limitCount(row: ShopLimits | undefined): number {
    const limit = limitOf(row);
    return (limit && row?.[limit[0]]) ?? 0;
  },

  isLimit: (row: ShopLimits | undefined): boolean => ShopUtils.limitCount(row) > 0,

  /** 0 or less for a row that is sold out. */
  canBuyCount(row: ShopLimits | undefined): number {
    const limit = limitOf(row);
    return limit && ShopUtils.isLimit(row) ? ShopUtils.limitCount(row) - (row?.[limit[1]] ?? 0) : UNLIMITED;
  },
};
