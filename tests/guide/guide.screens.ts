import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { pointAtBag } from "./steps";

export default defineScreens({
  screens: {
    guideArrow: {
      open: pointAtBag,
      close: (game) => game.evaluate(({ App }) => App.novice.dispose()),
      floating: ["ArrowTip"],
    },
  },
});
