/*
 * Sweeps the hub and the main frame of the sixth edition, after a login on that edition's first
 * day with the wait for the display already behind it.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { SIXTH_EDITION } from "@/activity/demonDisplay/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { loginAtEdition } from "./demonSteps";

export default defineScreens({
  start: (game) => loginAtEdition(game, SIXTH_EDITION),
  screens: {
    demonSixthHub: { frame: UIConst.DEMON_DISPLAY_SIXTH_MAIN },
    demonSixth: {
      frame: "DemonDispalySixthFrame",
      popups: { skill: "DemonDispalyMonkeyItem[0] > skillBtn1" },
      tabs: { magic: "demonTab12", feedback: "demonTab10" },
    },
  },
});
