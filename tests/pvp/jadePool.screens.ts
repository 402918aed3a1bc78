/*
 * Shows the sweep the jade pool and its popup of steps.
 */
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "../guild/guildSteps";

export default defineScreens({
  screens: {
    jadePool: {
      async open(game) {
        // The pool belongs to a guild, so one is founded before its page can be opened.
        await foundGuild(game);
        await game.openFrame(UIConst.FAMILY_TREE);
      },
      close: (game) => game.closeFrame(UIConst.FAMILY_TREE),
      popups: { tasks: "getBtn", stages: "boxBtn", ranks: "rankBtn" },
    },
    jadePoolSteps: {
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("LingXiaoYCStepPopUI")),
      close: "closeBtn",
    },
  },
});
