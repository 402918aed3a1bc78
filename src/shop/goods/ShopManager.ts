import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { TemplateManager } from "@/core/config/TemplateManager";
import { isopen } from "@/core/switches/switchTests";
import { DateUtil } from "@/core/utils/DateUtil";
import { singleton } from "@/core/utils/singleton";
import { ExchangeSwitch } from "../exchange/protocol";
import { ShopSwitch } from "../frame/protocol";
import { type BoughtCounts, isListed, type ShopGoods, type ShopGoodsTemp, type ShopTemp, shopSwitch } from "./rules";
import { ShopUtils } from "./ShopUtils";

/** The two shops that call on Mondays, when the week's wares have come, until the player has looked in. */
export const ShopVisit = { Shop: 32701, Exchange: 32702 } as const;
type ShopVisit = (typeof ShopVisit)[keyof typeof ShopVisit];

/** On a player's first day, all wares are new, and what the shops sell is no news. */
const hasNewWares = (shop: ShopVisit, switchId: number): boolean =>
  DateUtil.getWeedDay() === 1 &&
  DateUtil.getCreateDay() > 1 &&
  isopen(switchId, false) &&
  !App.common.checkDayRPClickStatus(shop);

/** The goods of every currency shop, with what the player has bought of them. */
export class ShopManager {
  /** By row. */
  readonly bought: Record<number, BoughtCounts> = {};

  static get instance(): ShopManager {
    return singleton(ShopManager);
  }

  get shopLoginRed(): boolean {
    return hasNewWares(ShopVisit.Shop, ShopSwitch.Mystical);
  }

  get exshopLoginRed(): boolean {
    return hasNewWares(ShopVisit.Exchange, ExchangeSwitch.Smelting);
  }

  markVisited(shop: ShopVisit): void {
    if (!App.common.checkDayRPClickStatus(shop)) CommonMsgProxy.dayLoginRpClick(shop);
  }

  getShopInfoByType(sellType: number): ShopTemp | undefined {
    return TemplateManager.getRow("shoptemp", sellType);
  }

  /** What the shop offers to this player. The list is the caller's to change. */
  getSellGoodsByType(sellType: number): ShopGoods[] {
    return TemplateManager.getRows("shopgoodstemp")
      .filter((row) => row.selltype === sellType && isListed(row, App.playerVo.svip))
      .map((row) => this.withCounts(row));
  }

  getShopGoodsById(id: number): ShopGoods | undefined {
    const row = TemplateManager.getRow("shopgoodstemp", id);
    return row && this.withCounts(row);
  }

  readonly sortBySortId = (a: ShopGoods, b: ShopGoods): number => a.sortid - b.sortid;

  /** Whether the player could buy a row now, given the money. */
  canBuy(row: ShopGoods): boolean {
    const switchId = shopSwitch(row.selltype);
    const isOpen = switchId === undefined || isopen(switchId, false);
    return isOpen && isListed(row, App.playerVo.svip) && ShopUtils.canBuyCount(row) > 0;
  }

  private withCounts(row: ShopGoodsTemp): ShopGoods {
    return { ...row, ...this.bought[row.id] };
  }
}
