import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ActivityDetails } from "../model/protocol";

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** By number, from 1. */
    eggs?: Record<number, Egg>;
    /** What lies in the eggs; it never leaves the server. */
    nest?: GoodsAmount[];
  }
}

/** A broken egg shows what it held. */
export interface Egg extends Partial<GoodsAmount> {
  s?: 1;
}

/** The entry group of the eggs and their race. */
export const EGGS_GROUP = 32;
export const EGG_HAMMER = 303_100_005;
export const EGGS = 8;
/** The eggs' row in the luck table. */
export const EGG_LUCK = 5;
export const EGG_ODDS = `DRAW_ODDS_${EGG_LUCK}`;
/** Every nest holds one prize of this quality or better. */
export const FINE_EGG = 6;

/** What a request on the eggs asks for besides the number of the egg to break. A new nest follows a broken one. */
export const EggOp = { BreakAll: 1, Refresh: 2, NewNest: 3 } as const;

const REFRESH_PRICE = 20;

export const eggsLeft = ({ eggs = {} }: ActivityDetails): number => Object.values(eggs).filter(({ s }) => !s).length;

/** In jade, while some eggs are left. */
export const refreshPrice = (freeLeft: number): number => (freeLeft > 0 ? 0 : REFRESH_PRICE);
