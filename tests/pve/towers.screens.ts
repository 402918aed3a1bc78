/*
 * Shows the sweep the list of towers and the map of one tower.
 */
import { UIConst } from "@/core/ui/UIConst";
import { CampTab } from "@/pve/camps/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";

const RIDE_TOWER = 32307;

export default defineScreens({
  screens: {
    towers: { open: (game) => game.openFrame(UIConst.CAMPAIGN, CampTab.Towers), popups: { rank: "rankBtn" } },
    map: {
      open: async (game) => {
        await game.evaluate(({ App }, id) => {
          // The map type is set before the scene is entered, so that it is already in place when
          // enter runs.
          App.campaign.towerMapType = 7;
          App.scene.enter(id);
        }, RIDE_TOWER);
        await game.advance(6000);
      },
      // The map is a scene and not a frame, so it is left by entering the chapter's scene again.
      close: (game) => game.evaluate(({ App }) => App.scene.enterChapter()),
      floating: ["MapBarrageView"],
    },
  },
});
