/*
 * Lists the tiers of the exchange activity as shop offers, using the skin of the currency shop.
 * `initView` sets what stays the same, the label and the coin balance, and `updateView` rebuilds
 * the offers through `offerOf` whenever it is given the activity.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { linesOf } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { GOODS_PER_LINE } from "@/shop/goods/views/CurrencyShopView";
import { currencyShopSkin } from "@/shop/goods/views/CurrencyShopView.skin";
import type { ShopOffer } from "@/widgets/rows/BaseShopItem";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { ActivityView } from "../../tiers/views/ActivityView";
import { WEALTH_COIN } from "../rules";

function offerOf(tier: FunnyBagVo): ShopOffer {
  const [reward] = tier.rewardGoodsList;
  const [price] = tier.getConditionGoods();
  // With 5 in all and 3 taken, 2 are left and the number takes the colour of a gain; at 0 it turns
  // to the warning colour.
  const left = tier.totalGet - tier.haveGet;
  return {
    goods: { tid: reward?.tid ?? 0, count: reward?.count ?? 1 },
    price: { tid: price?.tid ?? 0, count: price?.count ?? 0 },
    limitText: Language.getString("shop80", cssColor(left > 0 ? colors.gain : colors.warning), left, tier.totalGet),
    soldOut: isClaimedOut(tier),
    buy: () => void App.ui.showPopup("FunnyExchangeBuyFrame", tier),
  };
}

/** Takes the coins that the wealth god's draws leave. */
export class NewWealthChangeView extends ActivityView<PartsOf<typeof currencyShopSkin>> {
  constructor() {
    super("NewWealthChangeView", currencyShopSkin);
  }

  protected override initView(): void {
    const { timeTxt, balance } = this.parts;
    timeTxt.textKey = "time_left";
    balance.follow(WEALTH_COIN);
  }

  protected updateView(activity: FunnyVo): void {
    const { bannerImg, timeTxt, goodsList } = this.parts;
    bannerImg.funnyVo = activity;
    timeTxt.endSecond = activity.endTime;
    // The list takes whole lines as its items, so the offers are first cut into groups of
    // `GOODS_PER_LINE`.
    goodsList.items = linesOf(activity.bagList.map(offerOf), GOODS_PER_LINE);
  }
}
