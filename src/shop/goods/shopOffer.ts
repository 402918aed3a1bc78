/*
 * Turns a shop row into the values that a cell draws, and leaves the purchase itself to the
 * caller's callback.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import type { ShopOffer } from "@/widgets/rows/BaseShopItem";
import { isCalling } from "./redPoints";
import type { ShopGoods } from "./rules";
import { ShopUtils } from "./ShopUtils";

/** A row as a shop cell shows it. */
export function shopOffer(row: ShopGoods, buy: () => void): ShopOffer {
  // `soldOut` tests for zero or less, because the purchases left can fall below zero.
  return {
    goods: { tid: row.itemid, count: row.count },
    price: { tid: row.moneytype1, count: row.moneyValue1 },
    limitText: StringUtil.getLimitStrByShopInfo(row),
    tag: row.typeicon ? Language.getString(`shop_tag_${row.typeicon}`) : "",
    calls: isCalling(row),
    soldOut: ShopUtils.canBuyCount(row) <= 0,
    buy,
  };
}
