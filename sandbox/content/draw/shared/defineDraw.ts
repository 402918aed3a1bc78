import type { LuckTemplate } from "@/core/config/rows";
import { formatGoodsList } from "@/core/goods/goodsList";
import type { Content } from "../../build/defineContent";

export type DrawGoods = readonly [tid: number, count: number];
/** By how many draws it buys. */
type Prices = Readonly<Record<number, DrawGoods>>;

/** A group of goods, and how many draws in a thousand fall on it. */
export interface PoolRecipe {
  quality: number;
  chance: number;
  goods: readonly DrawGoods[];
}

export interface DrawRecipe {
  type: number;
  /** In a currency or an item; and another price, in items, that is taken while the player has them. */
  prices: Prices;
  itemPrices?: Prices;
  /** The chances are in per mille, and make 1000 together. Server and preview read the same rows. */
  pools: readonly PoolRecipe[];
  /** Where the odds are configured, if another name is expected than the kit's. */
  oddsName?: string;
  /** One of the goods comes after so many draws without any of them. */
  guarantees?: readonly { id: number; draws: number; goods: readonly DrawGoods[] }[];
  preview?: string;
}

const CERTAIN = 1000;

const pricesOf = (prices: Prices = {}) =>
  Object.entries(prices)
    .map(([draws, [tid, count]]) => [draws, tid, count].join(","))
    .join("|");
const listOf = (goods: readonly DrawGoods[]) => formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));

/** The odds of a draw that has no row, as a configuration value that server and preview read. */
export function defineOdds(name: string, pools: readonly PoolRecipe[], keyPrefix = name) {
  const total = pools.reduce((sum, { chance }) => sum + chance, 0);
  if (total !== CERTAIN) throw new Error(`The chances of ${name} make ${total}, not ${CERTAIN}`);
  const keyOf = (index: number) => `${keyPrefix}_${index + 1}`;
  return {
    tables: { previewtemp: Object.fromEntries(pools.map(({ goods }, index) => [keyOf(index), listOf(goods)])) },
    config: { [name]: pools.map(({ quality, chance }, index) => [quality, chance, keyOf(index)].join(",")).join("|") },
  } satisfies Content;
}

/** The row, odds and prizes of a draw: `defineContent({ ...defineDraw({ type, prices, pools }) })`. */
export function defineDraw({ type, oddsName = `DRAW_ODDS_${type}`, ...recipe }: DrawRecipe) {
  const { prices, itemPrices, pools, guarantees = [], preview } = recipe;
  const odds = defineOdds(oddsName, pools, `draw_${type}`);
  const previewtemp: Record<string, string> = { ...odds.tables.previewtemp };
  const store = (key: string, goods: readonly DrawGoods[]) => {
    previewtemp[key] = listOf(goods);
    return key;
  };
  const row: LuckTemplate = {
    type,
    cost1: pricesOf(prices),
    cost2: pricesOf(itemPrices),
    pools: oddsName,
    pity: guarantees
      .map(({ id, draws, goods }) => `${id},${draws},${store(`draw_${type}_big_${id}`, goods)}`)
      .join("|"),
    preview,
  };
  return {
    tables: { lucktemp: { [type]: row }, previewtemp },
    config: odds.config,
  } satisfies Content;
}
