/*
 * Lists the refining frame and its three pop-ups, each with the button that opens it, for the
 * screen sweep.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

export default defineScreens({
  screens: {
    refining: {
      frame: UIConst.REFINING,
      popups: { putIn: "slot1", output: "outputBtn", privileges: "tqBtn" },
    },
  },
});
