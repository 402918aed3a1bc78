/*
 * Defines the settings and the console as frames for the sweep, each with popups given by what to
 * tap to open and to close them.
 */
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    settings: {
      frame: UIConst.GAMESET,
      popups: { quality: { open: "checkQuaBtn", close: "GameQuaSetPopUI > closeBtn" } },
    },
    console: {
      frame: UIConst.GM_ORDER,
      popups: {
        command: { open: "发布公告", close: "GMOrderPopUi > closeBtn" },
        goods: { open: "发放物品", close: "GMOrderGoodsPopUi > closeBtn" },
      },
    },
  },
});
