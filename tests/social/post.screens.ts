/*
 * Defines the screens of letters, red bags and the auction. Each starts from the veteran's login
 * and a skip to a time with a red bag but no auction, so the screen of a running auction has to
 * start one by a gm command.
 */
import { MINUTE } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { ChatTab } from "@/social/chat/ChatTab";
import type { Game } from "../driver";
import { defineScreens } from "../driver/sweep/defineScreens";

/** By then the first red bag has come, and the first auction has not. */
const BETWEEN = 95 * MINUTE;

export default defineScreens({
  async start(game: Game) {
    await game.login("veteran");
    await game.skip(BETWEEN);
  },
  screens: {
    mails: { frame: "EmailFrame", popups: { mail: "EmailGoodsItemRenderer[0]" } },
    redBags: { frame: "RedBagFrame" },
    redBagOpened: {
      // Each button is tapped only if it is there, so a bag already grabbed or thanked for is
      // shown as it stands.
      async open(game: Game) {
        await game.openFrame("RedBagFrame");
        if (await game.sees("grabBtn")) await game.tap("grabBtn");
        if (await game.sees("thankBtn")) await game.tap("thankBtn");
      },
      close: "RedBagFrame > closeBtn",
    },
    redBagInChat: (game: Game) => game.openFrame(UIConst.CHAT, ChatTab.World),
    auctionClosed: { frame: "AuctionFrame", popups: { last: "lastBtn" } },
    auction: {
      async open(game: Game) {
        await game.gm("auction");
        await game.openFrame("AuctionFrame");
      },
      close: "AuctionFrame > closeBtn",
    },
  },
});
