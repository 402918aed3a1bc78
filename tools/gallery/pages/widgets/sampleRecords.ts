/*
 * Makes goods of a chosen quality and ready-filled lists, so that a gallery page states only a
 * renderer and its data.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { type LinearOptions, type ListRow, list, type RowClass } from "@/engine";

export const curio = (quality: number, count = 1) => new GoodsInfo(SampleGoods.curio(quality), count);

/** So many goods, in rising quality and count. */
export const curios = (count: number) => Array.from({ length: count }, (_, index) => curio(index + 3, 5 * index + 1));

export function filledList<T, R extends ListRow<T>>(
  renderer: RowClass<T, R>,
  items: T[],
  options?: LinearOptions & { horizontal?: boolean; requireSelection?: boolean },
) {
  // The options are spread last, so a caller's own `gap` replaces the 8.
  const rows = list({ renderer, gap: 8, ...options });
  rows.items = items;
  return rows;
}
