import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { ShopTab } from "@/shop/frame/protocol";

/** The row of tabs is longer than the screen. */
const turnTo = (key: number) => (game: Game) =>
  game.evaluate(({ DispatcherManager }, key) => DispatcherManager.dispatch("TOG_CHANGE", key), key);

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
        growth: { open: "immBtn", tabs: { blade: "飞剑" } },
        async soulStone(game) {
          await game.tap("TabRow > rightBtn");
          await game.tap("soulStoneBtn");
        },
        supreme: "supremeBtn",
      },
    },
  },
});
