/*
 * Adds the shop of the gods as a tab of the exchange frame and declares its purchase popup. Both
 * views are imported on demand, so their code isn't loaded at the start.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ExchangeTab } from "../exchange/protocol";
import { GODS_HOUSE_SWITCH } from "./rules";
import type { NewWealthBuyFrame } from "./views/NewWealthBuyFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    NewWealthBuyFrame: NewWealthBuyFrame;
  }
}

export default defineFeature({
  popups: { NewWealthBuyFrame: () => import("./views/NewWealthBuyFrame") },
  register() {
    addHubTab("ExchangeShopFrame", {
      key: ExchangeTab.GodsHouse,
      order: ExchangeTab.GodsHouse,
      name: "zhiZunBtn",
      label: "exchange_gods_house",
      title: "shop_json.shop_title_9_png",
      switchId: GODS_HOUSE_SWITCH,
      // An open switch isn't enough: without a running activity there are no tiers to sell.
      shown: () => App.funny.getGodshouseVo() !== undefined,
      page: lazyPage("GodsHouseView", () => import("./views/GodsHouseView")),
    });
  },
});
