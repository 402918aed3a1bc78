/*
 * Hooks the draw shop into the exchange shop when the feature registers: a jump that opens the
 * right tab, the shop with the event that goes with it, and the tab itself. Jump and tab carry the
 * same switch. The tab's page is imported lazily, so registering does not load the view.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DRAW_SWITCH } from "../hub/protocol";
import { DRAW_SHOP, DRAW_SHOP_JUMP } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The chapter from which the exchange shop has a page for the draws. */
    EX_SHOP: number;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    LOTTERY_SHOP_UPDATE: [];
  }
}

export default defineFeature({
  register() {
    addJump(DRAW_SHOP_JUMP, () => SwitchHelps.openExchangeShop(ExchangeTab.Lottery), { openType: DRAW_SWITCH });
    addShop(DRAW_SHOP, { event: "LOTTERY_SHOP_UPDATE" });
    addHubTab("ExchangeShopFrame", {
      key: ExchangeTab.Lottery,
      order: ExchangeTab.Lottery,
      name: "lotteryBtn",
      label: "lottery_shop",
      switchId: DRAW_SWITCH,
      // Read through a function, so the chapter is compared anew at each call. The chapter equal
      // to EX_SHOP already passes.
      shown: () => App.playerVo.chapter >= StaticData.EX_SHOP,
      page: lazyPage("LotterySkgmShopView", () => import("./views/LotterySkgmShopView")),
    });
  },
});
