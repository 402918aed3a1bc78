/*
 * Shows the exchange shops as tabs of one frame: smelting, growth, soul stones and supreme. Three
 * of them are plain currency shops that differ in name and sell type. The growth page holds three
 * shops under one tab, so its title is not fixed: `TITLE_CHANGE` says which shop is shown, the
 * frame remembers the title, and `showGrowthTitle` puts it up whenever that tab is the current
 * one.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { SellType } from "@/shop/goods/rules";
import { ShopVisit } from "@/shop/goods/ShopManager";
import { CurrencyShopView } from "@/shop/goods/views/CurrencyShopView";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ExchangeSwitch, ExchangeTab, GROWTH_SWITCHES, GrowthShop } from "../protocol";
import { smeltingDot, soulStoneDot } from "../redPoints";
import { ImmShopView } from "./ImmShopView";

/**
 * Keyed by shop number: 14 gives title 11. Other numbers give undefined, which the listener has to
 * allow for.
 */
const GROWTH_TITLES: Record<number, string> = {
  [GrowthShop.Ride]: "shop_json.shop_title_10_png",
  [GrowthShop.Blade]: "shop_json.shop_title_11_png",
  [GrowthShop.Talisman]: "shop_json.shop_title_12_png",
};

/**
 * Pages are given as functions, so loading this list builds no view.
 */
const tabs: readonly Tab[] = [
  {
    key: ExchangeTab.Smelting,
    order: ExchangeTab.Smelting,
    name: "smeltBtn",
    label: "exchange_smelting",
    title: "shop_json.shop_smelt_title_png",
    switchId: ExchangeSwitch.Smelting,
    page: () => new CurrencyShopView("SmeltingShopView", SellType.Smelting),
    redDot: smeltingDot,
  },
  {
    key: ExchangeTab.Growth,
    order: ExchangeTab.Growth,
    name: "immBtn",
    label: "exchange_growth",
    title: GROWTH_TITLES[GrowthShop.Ride],
    // One switch is not enough here: the tab shows as soon as one of its three shops is open.
    shown: () => GROWTH_SWITCHES.some((switchId) => isopen(switchId, false)),
    page: () => new ImmShopView(),
  },
  {
    key: ExchangeTab.SoulStone,
    order: ExchangeTab.SoulStone,
    name: "soulStoneBtn",
    label: "exchange_soul_stone",
    title: "shop_json.shop_soul_title_png",
    switchId: ExchangeSwitch.SoulStone,
    page: () => new CurrencyShopView("SoulStoneShopView", SellType.SoulStone),
    redDot: soulStoneDot,
  },
  {
    key: ExchangeTab.Supreme,
    order: ExchangeTab.Supreme,
    name: "supremeBtn",
    label: "exchange_supreme",
    title: "shop_json.shop_supreme_title_png",
    switchId: ExchangeSwitch.Supreme,
    page: () => new CurrencyShopView("ZhiZunShopView", SellType.Supreme),
  },
];

/** The shops for what is earned rather than paid for. Those of other features join by `addHubTab`. */
export class ExchangeShopFrame extends TabFrame {
  /**
   * Starts with the title for mounts, the same that the tab itself carries.
   */
  private growthTitle = GROWTH_TITLES[GrowthShop.Ride];

  constructor() {
    super("ExchangeShopFrame", tabs);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.TITLE_CHANGE, (shop) => {
      // An unknown shop number keeps the last title.
      this.growthTitle = GROWTH_TITLES[shop] ?? this.growthTitle;
      // The event may come while another tab is open. The title is then just remembered, and the
      // other tab keeps its own.
      this.showGrowthTitle(this.pager.current);
    });
  }

  protected override initData(): void {
    App.shop.markVisited(ShopVisit.Exchange);
  }

  protected override tabChanged(tab: Tab): void {
    // Needed on coming back: after shop 14 and a look at another tab, the growth tab would
    // otherwise bring its fixed title for mounts.
    this.showGrowthTitle(tab);
  }

  private showGrowthTitle(tab: Tab | undefined): void {
    if (tab?.key === ExchangeTab.Growth && this.growthTitle) this.title = this.growthTitle;
  }
}
