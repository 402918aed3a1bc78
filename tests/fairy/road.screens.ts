/*
 * Declares the screens of the fairy road and the wandering frame. Entries with a frame name leave
 * the opening to the sweep, while the others bring their own functions for it.
 */
import { wandering } from "@sandbox/server/fairy/wandering/info";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    road: {
      frame: UIConst.FAIRY_ROAD,
      popups: { step: "stepBtn", training: "gradeTxt", skill: "skillBtn" },
    },
    join: {
      // void drops the pop-up, so that nothing is returned from the page.
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("FairyRoadJoinPop")),
    },
    body: { frame: "FairyRoadBodyFrame", popups: { attributes: "attrBtn" } },
    gifts: { frame: "FairyRoadGiftFrame" },
    shop: {
      open: (game) => game.openFrame("ExchangeShopFrame", 2),
      close: (game) => game.closeFrame("ExchangeShopFrame"),
    },
    talents: {
      // Puts the player at the rebirth that the talents tab is shown with.
      prepare: (game) => game.gm("rebirth 20 3"),
      open: (game) => game.openFrame(UIConst.TURNUP, 4),
      close: (game) => game.closeFrame(UIConst.TURNUP),
    },
    wandering: { frame: UIConst.YUNYOU, popups: { boxes: "rewardBtn" } },
    demon: {
      async prepare(game) {
        // The demon is set on both sides, the server's record and the client's copy, so no reload
        // is needed.
        await game.onServer((player) => Object.assign(wandering.of(player), { demon: 1 }));
        await game.evaluate(({ App }) => Object.assign(App.yunyou.fairyPvpInfo, { demon: true }));
      },
      frame: UIConst.YUNYOU,
    },
    wanderers: {
      open: (game) => game.openFrame("WorldRankFrame", "311", ["311"]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
  },
});
