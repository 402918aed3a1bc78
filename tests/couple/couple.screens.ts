/*
 * Lists the couple's screens for the sweep, with the buttons that lead to their popups and tabs
 * and the way to close them. Entries that need a partner call beMarried, which does nothing for a
 * player already married, so they can be opened again or after one another.
 */
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";
import { beMarried } from "./beMarried";

export default defineScreens({
  screens: {
    single: {
      frame: UIConst.CPFRAME,
      popups: { tip: "wallBtn", spirit: "helpBtn", suitors: "inviteBtn", friends: "inviteFriendBtn" },
    },
    singleProfile: {
      // The player looks up his own uid, so the profile shown is that of someone single.
      async open(game) {
        await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
        await game.tap("PlayerInfoAlert > 仙侣");
      },
      close: "closeBtn",
    },
    wall: {
      frame: UIConst.NEW_CP_WALL,
      popups: { answer: "proposeBtn[1]", form: "postBtn" },
      tabs: { cross: "跨服" },
    },
    couplePacks: {
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("MarriagePackPop")),
      close: "closeBtn",
    },
    coupleShop: {
      open: (game) => game.openFrame("ExchangeShopFrame", 4),
      close: (game) => game.closeFrame("ExchangeShopFrame"),
    },
    couple: {
      async open(game) {
        await beMarried(game);
        // The frame may already be up after the wedding, and is opened only if it is not.
        await game.evaluate(({ App }, id) => void (App.ui.hasUI(id) || App.ui.open(id)), UIConst.CPFRAME);
        await game.advance(3000);
      },
      close: (game) => game.closeFrame(UIConst.CPFRAME),
      popups: { token: "tokenBtn", attributes: "attrBtn", divorce: "divorceBtn", partner: "hotArea" },
      tabs: { tasks: "同心" },
    },
    coupleProfile: {
      async open(game) {
        await beMarried(game);
        await game.evaluate(({ App }) => {
          App.ui.closeAll();
          // The partner's uid comes from the client's own couple data, so the wedding must have
          // reached the client by now.
          App.chat.showPlayerInfoByUid(App.cp.cpInfo.partner);
        });
        await game.tap("PlayerInfoAlert > 仙侣");
      },
      close: "closeBtn",
    },
  },
});
