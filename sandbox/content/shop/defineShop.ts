import type { ShopGoodsTemp, ShopTemp } from "@/shop/goods/rules";
import { rowsBy } from "../build/defineContent";

type Amount = readonly [tid: number, count: number];

/** A row of a shop: one purchase, its price in one currency or two, and any other columns. */
export interface ShopRowRecipe
  extends Pick<ShopGoodsTemp, "typeicon" | "p1" | "storage" | "storaged" | "storagew" | "storagem" | "storagel"> {
  sells: Amount;
  price: readonly [Amount, Amount?];
}

const ROWS_PER_SHOP = 1000;

export const shopRowId = (sellType: number, number: number): number => sellType * ROWS_PER_SHOP + number;

/**
 * The tables of a currency shop. Its rows are numbered for good, as the players' purchases are kept by their numbers:
 * `defineShop(SellType.Mine, { switchId }, { 1: { sells: [whetstone, 10], price: [[ore, 50]], storaged: 3 } })`.
 */
export function defineShop(sellType: number, shop: ShopTemp, recipes: Readonly<Record<number, ShopRowRecipe>>) {
  const rows = Object.entries(recipes).map(([number, { sells, price, ...columns }]): ShopGoodsTemp => {
    const [[moneytype1, moneyValue1], [moneytype2, moneyValue2] = []] = price;
    const [itemid, count] = sells;
    const row = { ...columns, itemid, count, moneytype1, moneyValue1, moneytype2, moneyValue2 };
    return { ...row, id: shopRowId(sellType, Number(number)), selltype: sellType, sortid: Number(number) };
  });
  return { shoptemp: { [sellType]: shop }, shopgoodstemp: rowsBy("id", rows) };
}
