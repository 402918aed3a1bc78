import type { LuckTemplate } from "@/core/config/rows";
import { formatGoodsList } from "@/core/goods/goodsList";
import type { Content } from "../../build/defineContent";

type Goods = readonly [tid: number, count: number];
/** By how many draws it buys. */
type Prices = Readonly<Record<number, Goods>>;

export interface DrawRecipe {
  type: number;
  /** In a currency or an item; and another price, in items, that is taken while the player has them. */
  prices: Prices;
  itemPrices?: Prices;
  /** The chances are in per mille, and make 1000 together. Server and preview read the same rows. */
  pools: readonly { quality: number; chance: number; goods: readonly Goods[] }[];
  /** Where the odds are configured, if another name is expected than the kit's. */
  oddsName?: string;
  /** One of the goods comes after so many draws without any of them. */
  guarantees?: readonly { id: number; draws: number; goods: readonly Goods[] }[];
  preview?: string;
}

const CERTAIN = 1000;

const pricesOf = (prices: Prices = {}) =>
  Object.entries(prices)
    .map(([draws, [tid, count]]) => [draws, tid, count].join(","))
    .join("|");
const listOf = (goods: readonly Goods[]) => formatGoodsList(goods.map(([tid, count]) => ({ tid, count })));

/** The row, odds and prizes of a draw: `defineContent({ ...defineDraw({ type, prices, pools }) })`. */
export function defineDraw({ type, oddsName = `DRAW_ODDS_${type}`, ...recipe }: DrawRecipe) {
  const { prices, itemPrices, pools, guarantees = [], preview } = recipe;
  const total = pools.reduce((sum, { chance }) => sum + chance, 0);
  if (total !== CERTAIN) throw new Error(`The chances of draw ${type} make ${total}, not ${CERTAIN}`);

  const previewtemp: Record<string, string> = {};
  const store = (key: string, goods: readonly Goods[]) => {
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
  const odds = pools.map(({ quality, chance, goods }, index) =>
    [quality, chance, store(`draw_${type}_${index + 1}`, goods)].join(","),
  );
  return {
    tables: { lucktemp: { [type]: row }, previewtemp },
    config: { [oddsName]: odds.join("|") },
  } satisfies Content;
}
