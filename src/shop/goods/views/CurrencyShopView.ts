/*
 * Shows the goods of one currency shop, chosen by its sell type. On opening, `initData` sets up
 * the banner, the balance and the countdown from the shop's settings, subscribes to whatever may
 * change the offers, and draws them. Each later event rebuilds the full list through `showGoods`,
 * so no cell has to be updated on its own.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { linesOf } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { shops } from "../addShop";
import type { ShopGoods } from "../rules";
import { shopOffer } from "../shopOffer";
import { currencyShopSkin } from "./CurrencyShopView.skin";
import { countToRenewal } from "./countToRenewal";

/**
 * Seven rows therefore need three lines.
 */
export const GOODS_PER_LINE = 3;

/** The page of a currency shop: `new CurrencyShopView("MineShopView", SellType.Mine)`. */
export class CurrencyShopView extends BaseUI<PartsOf<typeof currencyShopSkin>> {
  constructor(
    id: string,
    private readonly sellType: number,
    /** Says how the player comes by the currency. */
    noteKey = "",
  ) {
    super(id, currencyShopSkin);
    if (noteKey) this.parts.noteTxt.set({ text: Language.getString(noteKey), visible: true });
  }

  /** Hook: what buys a row; the shop's buy frame unless a shop has its own. */
  protected buy(row: ShopGoods): void {
    // Passes no number of pieces, so the frame starts with one purchase.
    void App.ui.showPopup("BuyFrame", row);
  }

  protected override initData(): void {
    const { bannerImg, balance, timeTxt } = this.parts;
    // For a type without shop settings the banner is 0 and the balance stays hidden.
    const { banner = 0, currency } = App.shop.getShopInfoByType(this.sellType) ?? {};
    const { event, endSecond } = shops.get(this.sellType) ?? {};
    bannerImg.type = banner;
    balance.visible = currency !== undefined;
    if (currency) balance.follow(currency);
    // A shop without `endSecond` passes undefined, which makes `countToRenewal` use its endless
    // default and start again day after day.
    countToRenewal(timeTxt, DateUtil.getEndDaySec, endSecond);
    // The shop's own event is optional. The held counts belong here because an offer's dot may
    // depend on what the player can pay.
    this.refreshOn([...(event ? [event] : []), GEvent.VIP_INFO_UPDATE, ...HELD_COUNT_EVENTS], this.showGoods);
    this.showGoods();
  }

  private showGoods(): void {
    const goods = App.shop.getSellGoodsByType(this.sellType).sort(App.shop.sortBySortId);
    // The callback keeps the row it was drawn with; `BuyFrame` looks up the present one by its id.
    const offers = goods.map((row) => shopOffer(row, () => this.buy(row)));
    this.parts.timeTxt.visible = goods.some(({ storaged }) => storaged);
    this.parts.goodsList.items = linesOf(offers, GOODS_PER_LINE);
  }
}
