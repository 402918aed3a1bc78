import { IconManager } from "@/core/resources/IconManager";
import type { ShopGoodsTemp, ShopTemp } from "@/shop/goods/rules";
import type { Picture } from "../art/picture";
import { rowsBy } from "../build/defineContent";

type Amount = readonly [tid: number, count: number];
type Limits = "storage" | "storaged" | "storagew" | "storagem" | "storagel";

/** One purchase, its price in one currency or two, and any other columns of the row. */
export interface ShopRowRecipe extends Pick<ShopGoodsTemp, "typeicon" | "p1" | Limits> {
  sells: Amount;
  price: readonly [Amount, Amount?];
}

export interface ShopRecipe extends Omit<ShopTemp, "banner"> {
  sellType: number;
  art: Picture;
  /** The banner's id: the sell type, unless another is agreed. */
  banner?: number;
  /** By number. A row keeps its number for good, as the players' purchases are kept by it. */
  rows: Readonly<Record<number, ShopRowRecipe>>;
}

const ROWS_PER_SHOP = 1000;

export const shopRowId = (sellType: number, number: number): number => sellType * ROWS_PER_SHOP + number;

function rowsOf({ sellType, rows }: ShopRecipe): ShopGoodsTemp[] {
  return Object.entries(rows).map(([number, { sells, price, ...columns }]) => {
    const [[moneytype1, moneyValue1], [moneytype2, moneyValue2] = []] = price;
    const [itemid, count] = sells;
    const row = { ...columns, itemid, count, moneytype1, moneyValue1, moneytype2, moneyValue2 };
    return { ...row, id: shopRowId(sellType, Number(number)), selltype: sellType, sortid: Number(number) };
  });
}

/**
 * The tables and banners of some currency shops.
 *
 * ```ts
 * const shops = defineShops([
 *   {
 *     sellType: SellType.Mine,
 *     switchId: MINE_SHOP_SWITCH,
 *     currency: Currency.minestoen,
 *     art: banner("矿石商店", "ore", "silver"),
 *     rows: { 1: { sells: [whetstone, 10], price: [[Currency.minestoen, 50]], storaged: 3 } },
 *   },
 * ]);
 * export default defineContent({ tables: shops.tables, files: shops.files });
 * ```
 */
export function defineShops(recipes: readonly ShopRecipe[]) {
  const shops = recipes.map(({ art: _art, rows: _rows, sellType, banner = sellType, ...shop }) => [
    sellType,
    { ...shop, banner },
  ]);
  return {
    tables: { shoptemp: Object.fromEntries(shops), shopgoodstemp: rowsBy("id", recipes.flatMap(rowsOf)) },
    files: Object.fromEntries(
      recipes.map(({ sellType, banner = sellType, art }) => [IconManager.getBannerImg(banner), art]),
    ),
  };
}
