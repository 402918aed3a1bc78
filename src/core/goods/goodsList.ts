import { TemplateManager } from "@/core/config/TemplateManager";
import { toChars } from "../utils/basics";
import { sumOf } from "../utils/lists";
import { piecesBetween } from "../utils/piecesBetween";
import { PER_MILLE } from "../utils/shares";

/** An amount of one goods: a reward or a cost. */
export interface GoodsAmount {
  tid: number;
  count: number;
}

/** Reads "id,count|id,count". A bare id counts 1; entries that name no id are skipped. */
export function parseGoodsList(text: string | number | undefined): GoodsAmount[] {
  return toChars(text)
    .split("|")
    .map((entry) => {
      const [tid = 0, count = 1] = entry.split(",").map(Number);
      return { tid, count };
    })
    .filter(({ tid, count }) => tid > 0 && count >= 0);
}

/** Reads a record of counts by goods id. */
export function goodsByCounts(counts: Readonly<Record<number, number>> | undefined): GoodsAmount[] {
  return Object.entries(counts ?? {}).map(([tid, count]) => ({ tid: Number(tid), count }));
}

/** The counterpart: how many there are of each goods. */
export const countsByGoods = (goods: readonly GoodsAmount[]): Record<number, number> =>
  Object.fromEntries(mergeGoods(goods).map(({ tid, count }) => [tid, count]));

export function formatGoodsList(goods: readonly GoodsAmount[]): string {
  return goods.map(({ tid, count }) => `${tid},${count}`).join("|");
}

/** The keys of a column that may name several previews, as in "41_1|41_2". */
export function previewKeys(keys: string | number | undefined): string[] {
  return keys ? String(keys).split("|") : [];
}

/** The rewards that a preview key lists, or that several list together. */
export function previewGoods(keys: string | number | undefined): GoodsAmount[] {
  return previewKeys(keys).flatMap((key) => parseGoodsList(TemplateManager.getPreviewByKey(key)));
}

/** One entry for each goods id, in order of first appearance. */
export function mergeGoods(goods: readonly GoodsAmount[]): GoodsAmount[] {
  const counts = new Map<number, number>();
  for (const { tid, count } of goods) counts.set(tid, (counts.get(tid) ?? 0) + count);
  return Array.from(counts, ([tid, count]) => ({ tid, count }));
}

/** How many pieces these stacks or amounts hold together. */
export const totalCount = (goods: readonly { count: number }[]): number => sumOf(goods, ({ count }) => count);

export function multiplyGoods(goods: readonly GoodsAmount[], times: number): GoodsAmount[] {
  return goods.map(({ tid, count }) => ({ tid, count: count * times }));
}

/**
 * A prize times a factor that need not be whole.
 * @param turn Which such prize it is. Of most goods there are so few that a bonus comes to a piece only every few turns.
 */
export function scaleGoods(goods: readonly GoodsAmount[], factor: number, turn: number): GoodsAmount[] {
  const from = turn % PER_MILLE;
  return goods.map(({ tid, count }) => {
    const thousandths = Math.round(count * factor * PER_MILLE);
    return { tid, count: piecesBetween(from, from + 1, thousandths, PER_MILLE) };
  });
}
