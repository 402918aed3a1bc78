/*
 * Lists the forging frame with its gem and stone tabs for the screen sweep, each view with the
 * button that opens its master pop-up.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    forging: {
      frame: UIConst.FORGING,
      popups: { master: "ForgingView > btn" },
      tabs: {
        gems: { open: "gemTab", popups: { master: "GemView > btn" } },
        stones: { open: "stoneTab", popups: { master: "masterGarade" } },
      },
    },
  },
});
