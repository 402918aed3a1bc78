import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    ranks: {
      frame: UIConst.RANKFRAME,
      popups: { deeds: "boxBtn" },
      tabs: { shikigami: "式神", wings: "仙翼" },
    },
  },
});
