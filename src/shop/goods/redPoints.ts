import { App } from "@/core/App";
import { canLevelUp } from "@/core/player/rules";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { ExchangeSwitch } from "../exchange/protocol";
import { EXPERIENCE_GOODS, priceOf, SellType, type ShopGoods } from "./rules";

/** The shops whose tagged rows call for attention. */
const CALLING_SHOPS: readonly number[] = [SellType.Mystical, SellType.FairyRoad, SellType.Smelting, SellType.SoulStone];
const CALLING_TAGS: readonly (number | undefined)[] = [500, 501, 505, 522, 523, 525];

/** Experience calls nobody who has come to the top level. */
const isOfUse = ({ itemid }: ShopGoods) => !EXPERIENCE_GOODS.includes(itemid) || canLevelUp(App.playerVo.grade);

const isAffordable = (row: ShopGoods) =>
  isOfUse(row) && App.shop.canBuy(row) && priceOf(row).every(({ tid, count }) => App.goods.getCountByTId(tid) >= count);

/** Whether a tagged row can be bought and paid for. */
export const isCalling = (row: ShopGoods): boolean =>
  CALLING_SHOPS.includes(row.selltype) && CALLING_TAGS.includes(row.typeicon) && isAffordable(row);

export const shopChecks = {
  checkShopBuyRP(sellType: number, switchId?: number): boolean {
    return (!switchId || isopen(switchId, false)) && App.shop.getSellGoodsByType(sellType).some(isCalling);
  },

  /** Whether the smelting shop has experience for the player. */
  checkSmeltingExpRP: whileOpen(ExchangeSwitch.Smelting, (): boolean => {
    const rows = App.shop.getSellGoodsByType(SellType.Smelting);
    return rows.some((row) => EXPERIENCE_GOODS.includes(row.itemid) && isAffordable(row));
  }),
};
