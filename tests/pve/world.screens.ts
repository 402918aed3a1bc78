/*
 * Lists the world's screens for the sweep, early and later in the game. Some entries change the
 * player first, by a command or by skipped hours, and so leave their mark on whatever is shown
 * after them.
 */
import { HOUR } from "@sandbox/server/runtime";
import { defineScreens } from "@tests/driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    world: {
      frame: "WorldFrame",
      popups: { box: "boxBtn", rank: "WorldView > rankBtn", chapter: "WorldNodeView[0]", sweep: "offlineBtn" },
      tabs: {
        map: { open: "WorldFrame > 世界", popups: { first: "worldChapter1" } },
        // Scrolls the map to its top edge by setting scrollV on the found object. The void keeps
        // that object from being returned out of the client.
        door: (game) => game.evaluate(({ find }) => void Object.assign(find("mapScroller"), { scrollV: 0 })),
      },
    },
    worldEarly: {
      async prepare(game) {
        await game.gm("chapter 7");
        await game.skip(7 * HOUR);
      },
      open: "world",
      close: "WorldFrame > closeBtn",
    },
    worldIncome: {
      async open(game) {
        await game.skip(HOUR);
        await game.tap("offline");
      },
      floating: ["OffineTipView"],
      close: "OffineRevenuePopUI > closeBtn",
    },
    worldReminder: {},
    worldAdvance: {
      async open(game) {
        await game.gm("chapter 11");
        // The popup is opened directly, so no boss has to be fought for it.
        await game.evaluate(({ App }) => void App.ui.showPopup("ResultsPreviewPop"));
      },
      close: "ResultsPreviewPop > closeBtn",
    },
  },
});
