import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    shop: {
      frame: UIConst.Shop,
      popups: { buy: "BaseShopItem[1] > buyBtn" },
      tabs: { svip: "svipShopBtn", day: "dayShopBtn", week: "weekShopBtn", month: "mounthShopBtn" },
    },
    tailorMade: { frame: "TailorMadeFrame", tabs: { large: "rightBtn" } },
    exchange: {
      frame: "ExchangeShopFrame",
      tabs: {
        growth: { open: "immBtn", tabs: { blade: "飞剑" } },
        soulStone: "soulStoneBtn",
        supreme: "supremeBtn",
      },
    },
  },
});
