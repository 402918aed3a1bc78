/*
 * Defines two screens for the sweep, both reached after ann logs in and the `chapter 3` command
 * has run.
 */
import { AUTO_TASK_SWITCH } from "@/guide/task/rules";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  async start(game) {
    await game.login("ann");
    await game.gm("chapter 3");
  },
  screens: {
    functionPreview: { open: (game) => game.tap("fucPreviewBtn") },
    functionUnveil: {
      open: (game) =>
        game.evaluate(({ App }, sonType) => {
          // Entered in `openInfo` before the popup is asked for; `showPopup` is not awaited.
          App.openfeatures.openInfo[sonType] = 1;
          void App.ui.showPopup("FuncOpenPop", { id: 0, masterType: 52, sonType });
        }, AUTO_TASK_SWITCH),
    },
  },
});
