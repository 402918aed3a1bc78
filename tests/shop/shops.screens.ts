/*
 * Lists the shop screens for the sweep: for each, the frame to open and the tabs, or the pop-up,
 * to be reached from it.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { turnTo } from "@tests/driver/sweep/turnTo";
import { UIConst } from "@/core/ui/UIConst";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { ShopTab } from "@/shop/frame/protocol";

/**
 * A tab with tabs of its own needs the long form with open and tabs, as growth has; any other is
 * just the step that leads to it.
 */
export default defineScreens({
  screens: {
    shop: {
      frame: UIConst.Shop,
      popups: { buy: "BaseShopItem[1] > buyBtn" },
      tabs: {
        svip: turnTo(ShopTab.Svip),
        day: turnTo(ShopTab.Day),
        week: turnTo(ShopTab.Week),
        month: turnTo(ShopTab.Month),
      },
    },
    tailorMade: { frame: "TailorMadeFrame", tabs: { large: "rightBtn" } },
    exchange: {
      frame: "ExchangeShopFrame",
      tabs: {
        growth: { open: turnTo(ExchangeTab.Growth), tabs: { blade: "飞剑" } },
        soulStone: turnTo(ExchangeTab.SoulStone),
        supreme: turnTo(ExchangeTab.Supreme),
      },
    },
  },
});
