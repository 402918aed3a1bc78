/*
 * Turns counts by goods into a list; `Object.entries` yields text keys, hence `Number`.
 */
import type { GoodsAmount } from "@/core/goods/goodsList";

export const goodsOf = (item: Readonly<Record<number, number>>): GoodsAmount[] =>
  Object.entries(item).map(([tid, count]) => ({ tid: Number(tid), count }));
