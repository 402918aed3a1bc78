import { Currency } from "@/core/goods/currencies";
import { formatGoodsList } from "@/core/goods/goodsList";

const GOLD_PER_POINT = 100;

/** A goods text of premium currency, gold to match, and one each of any further goods. */
export function prize(points: number, ...further: number[]): string {
  return formatGoodsList([
    { tid: Currency.point, count: points },
    { tid: Currency.gold, count: points * GOLD_PER_POINT },
    ...further.map((tid) => ({ tid, count: 1 })),
  ]);
}
