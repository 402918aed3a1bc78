import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ShopLimits } from "@/core/utils/StringUtil";

declare module "@/core/config/Tables" {
  interface Tables {
    /** By sell type. */
    shoptemp: ShopTemp;
    shopgoodstemp: ShopGoodsTemp;
  }
}

/** The shops whose rows a screen or check names. A feature names its own beside its rules. */
export const SellType = {
  Svip: 3,
  Mystical: 4,
  FairyRoad: 10,
  Supreme: 11,
  Mine: 17,
  JewelBowl: 18,
  Smelting: 20,
  SoulStone: 25,
  Ride: 32711,
  Blade: 32712,
  Talisman: 32713,
  Factory: 32440,
  DemonDisplay: 33001,
} as const;

/** The experience that the smelting shop sells, by rising amount. */
export const EXPERIENCE_GOODS: readonly number[] = [500111200, 500111300, 500111400, 500111500, 500111600];

export interface ShopTemp {
  /** The shop sells nothing while this function is closed. */
  switchId?: number;
  /** The goods that it takes for money, whose balance its page shows. */
  currency?: number;
  /** The id of the banner at the head of its page. */
  banner: number;
}

/** How often the player has bought a row: today, this week, this month and in all. */
export type BoughtCounts = Pick<ShopLimits, "db" | "wb" | "mb" | "lb">;

/** A row that a shop sells. Its limits are `storaged`, `storagew`, `storagem`, and `storage` or `storagel` for good. */
export interface ShopGoodsTemp extends Omit<ShopLimits, keyof BoughtCounts> {
  id: number;
  selltype: number;
  sortid: number;
  itemid: number;
  count: number;
  moneytype1: number;
  moneyValue1: number;
  moneytype2?: number;
  moneyValue2?: number;
  /** The tag on its corner, by the text "shop_tag_" and this number. Rows with a tag light the shop's red dot. */
  typeicon?: number;
  /** The lowest SVIP grade that may see and buy it. */
  p1?: number;
}

export type ShopGoods = ShopGoodsTemp & BoughtCounts;

/** The price of so many purchases, in one currency or two. */
export function priceOf(row: ShopGoodsTemp, times = 1): GoodsAmount[] {
  const { moneytype1, moneyValue1, moneytype2, moneyValue2 = 0 } = row;
  const first = { tid: moneytype1, count: moneyValue1 * times };
  return moneytype2 && moneyValue2 ? [first, { tid: moneytype2, count: moneyValue2 * times }] : [first];
}

export const isListed = ({ p1 = 0 }: ShopGoodsTemp, svipGrade: number): boolean => p1 <= svipGrade;

export function shopSwitch(sellType: number): number | undefined {
  return TemplateManager.getRow("shoptemp", sellType)?.switchId;
}

export const isSoldIn = (shop: number, tid: number): boolean =>
  TemplateManager.getRows("shopgoodstemp").some(({ selltype, itemid }) => selltype === shop && itemid === tid);
