import { defineFeature } from "@/core/features/defineFeature";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DRAW_SWITCH } from "../hub/protocol";
import { DRAW_SHOP } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    LOTTERY_SHOP_UPDATE: [];
  }
}

export default defineFeature({
  register() {
    addShop(DRAW_SHOP, { event: "LOTTERY_SHOP_UPDATE" });
    addHubTab("ExchangeShopFrame", {
      key: ExchangeTab.Lottery,
      order: ExchangeTab.Lottery,
      name: "lotteryBtn",
      label: "lottery_shop",
      switchId: DRAW_SWITCH,
      page: lazyPage("LotterySkgmShopView", () => import("./views/LotterySkgmShopView")),
    });
  },
});
