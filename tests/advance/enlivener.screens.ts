import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({
  screens: {
    ...cardScreens(enlivenerSystem),
    enlivenerEquip: {
      frame: enlivenerSystem.screen,
      tabs: { equip: { open: "TabRow > 灵装", popups: { piece: "EnlivenerEquipItem[0]", attrs: "attrBtn" } } },
    },
  },
});
