/*
 * Shows the tiers of an activity in the layout of a currency shop. updateView sorts the tiers,
 * turns each into an offer through offerOf and groups the offers into lines for the list. A tap on
 * buy hands the whole tier to the popup, which works out the price and limit again by the same
 * rules.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { linesOf } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { GOODS_PER_LINE } from "@/shop/goods/views/CurrencyShopView";
import { currencyShopSkin } from "@/shop/goods/views/CurrencyShopView.skin";
import type { ShopOffer } from "@/widgets/rows/BaseShopItem";
import { goodsOfTier, priceOfTier } from "../rules";
import { limitOfTier } from "./limitOfTier";

const offerOf = (tier: FunnyBagVo): ShopOffer => ({
  goods: goodsOfTier(tier),
  price: priceOfTier(tier),
  limitText: limitOfTier(tier),
  soldOut: tier.haveGet >= tier.totalGet,
  buy: () => void App.ui.showPopup("NewWealthBuyFrame", tier),
});

/** The shop of the gods, which is there for as long as its activity. */
export class GodsHouseView extends BaseUI<PartsOf<typeof currencyShopSkin>> {
  constructor() {
    super("GodsHouseView", currencyShopSkin);
  }

  protected override initData(): void {
    const { bannerImg, balance, timeTxt } = this.parts;
    bannerImg.type = ActivityType.GodsHouse;
    // The skin is shared with the currency shops, but here each tier names its own price goods, so
    // no single balance would fit.
    balance.visible = false;
    timeTxt.set({ textKey: "time_left", endedKey: "public035", endSecond: App.funny.getGodshouseVo()?.endTime });
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Once the activity is gone, the list becomes empty.
    const tiers = App.funny.getGodshouseVo()?.bagList ?? [];
    // Sorting a copy keeps the order of the activity's own bagList.
    const offers = tiers.toSorted((a, b) => a.sort - b.sort).map(offerOf);
    this.parts.goodsList.items = linesOf(offers, GOODS_PER_LINE);
  }
}
