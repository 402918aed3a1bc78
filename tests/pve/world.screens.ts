import { HOUR } from "@sandbox/server/runtime";
import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    world: {
      frame: "WorldFrame",
      popups: { box: "boxBtn", rank: "WorldView > rankBtn", chapter: "WorldNodeView[0]", sweep: "offlineBtn" },
      tabs: { map: { open: "WorldFrame > 世界", popups: { first: "worldChapter1" } } },
    },
    worldIncome: {
      async open(game) {
        await game.skip(HOUR);
        await game.tap("offline");
      },
      close: "OffineRevenuePopUI > closeBtn",
    },
    worldAdvance: {
      async open(game) {
        await game.gm("chapter 11");
        await game.evaluate(({ App }) => void App.ui.showPopup("ResultsPreviewPop"));
      },
      close: "ResultsPreviewPop > closeBtn",
    },
  },
});
