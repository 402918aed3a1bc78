/*
 * Puts together the built-in tabs of the mall and opens its frame with them. Two tabs show
 * currency shops and three show renewed packs, each described by a plain record with its switch,
 * page and, for most, a red dot. The records are merged into one list when the module loads, while
 * pages and visibility stay functions that are called later. Opening the frame also marks the shop
 * as visited.
 */
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { DateUtil } from "@/core/utils/DateUtil";
import { SellType } from "@/shop/goods/rules";
import { ShopVisit } from "@/shop/goods/ShopManager";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { RoundBanner, RoundPacks, ShopSwitch, ShopTab } from "../protocol";
import { mysticalDot, roundDot } from "../redPoints";
import { RoundShopView } from "./RoundShopView";

const CURRENCY_TABS: readonly Tab[] = [
  {
    key: ShopTab.Mystical,
    name: "mysticalShopBtn",
    label: "shop_tab_mystical",
    title: "shop_json.shop_title_1_png",
    switchId: ShopSwitch.Mystical,
    // The page is made by a function, so declaring the tab builds no view.
    page: () => new CurrencyShopView("MysticalShopView", SellType.Mystical),
    redDot: mysticalDot,
  },
  {
    key: ShopTab.Svip,
    name: "svipShopBtn",
    label: "shop_tab_svip",
    title: "shop_json.shop_title_2_png",
    switchId: ShopSwitch.Svip,
    page: () => new CurrencyShopView("SvipShopView", SellType.Svip),
  },
];

const ROUND_TABS: readonly Tab[] = [
  {
    key: ShopTab.Day,
    name: "dayShopBtn",
    label: "shop_tab_day",
    title: "shop_json.shop_day_title_png",
    switchId: ShopSwitch.Day,
    // The clock function is passed and not called, so the countdown can ask for the seconds left
    // when it needs them. It is detached from DateUtil and must work that way.
    page: () => new RoundShopView("DayShopView", RoundPacks.Day, RoundBanner.Day, DateUtil.getEndDaySec),
    redDot: roundDot(RoundPacks.Day),
  },
  {
    key: ShopTab.Week,
    name: "weekShopBtn",
    label: "shop_tab_week",
    title: "shop_json.shop_week_title_png",
    switchId: ShopSwitch.Week,
    page: () => new RoundShopView("WeekShopView", RoundPacks.Week, RoundBanner.Week, DateUtil.getEndWeekSec),
    redDot: roundDot(RoundPacks.Week),
  },
  {
    key: ShopTab.Month,
    name: "mounthShopBtn",
    label: "shop_tab_month",
    title: "shop_json.shop_mounth_title_png",
    switchId: ShopSwitch.Month,
    page: () => new RoundShopView("MounthShopView", RoundPacks.Month, RoundBanner.Month, DateUtil.getEndMounthSec),
    redDot: roundDot(RoundPacks.Month),
  },
];

/**
 * Only the round tabs depend on charging being open; the currency tabs keep their switches as the
 * sole condition set here. The key doubles as the order, so a tab that another feature adds with
 * key 1 falls between Mystical at 0 and Svip at 2.
 */
const tabs = [...CURRENCY_TABS, ...ROUND_TABS.map((tab) => ({ ...tab, shown: isChargingOpen }))].map((tab) => ({
  ...tab,
  order: Number(tab.key),
}));

/** The mall: currency shops, packs that are renewed, and what other features add by `addHubTab`. */
export class ShopFrame extends TabFrame {
  constructor() {
    super(UIConst.Shop, tabs);
  }

  protected override initData(): void {
    // Clears the Monday call of shopLoginRed. markVisited sends nothing if the visit is already
    // noted, so opening the frame again costs no message.
    App.shop.markVisited(ShopVisit.Shop);
  }
}
