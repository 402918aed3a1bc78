import type { GoodsAmount } from "@/core/goods/goodsList";

/** The item that pays for the skills of a guild's battles. */
export const WAR_ORDER = 310_320_101;

export const warOrders = (count: number): GoodsAmount => ({ tid: WAR_ORDER, count });
