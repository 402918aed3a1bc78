import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    darkShadow: {
      open: (game) => game.openFrame(UIConst.FAIRY_ROAD, RoadTab.DarkShadow),
      close: (game) => game.closeFrame(UIConst.FAIRY_ROAD),
    },
    shadowCamp: {
      open: (game) => game.openFrame(UIConst.DARKSHADOWCAMP, 1),
      close: (game) => game.closeFrame(UIConst.DARKSHADOWCAMP),
    },
  },
});
