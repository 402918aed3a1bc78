/*
 * Describes collection screens for a sweep: which frame each one is, how to get into it, which
 * popups to open from it and how to leave it. The four numbered series share one opener factory,
 * which grows the wings on the server and clears the shows before the album opens. The profile and
 * the ranking are reached by taps through other views, so they bring their own way in and out.
 */
import { wingSystem } from "@/advance/wings/wingSystem";
import { UIConst } from "@/core/ui/UIConst";
import { dismissShows, grow } from "../advance/cardSteps";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

/**
 * The name doubles as the argument of the frame, so "3" opens the album with 3.
 */
const openSeries = (name: string) => async (game: Game) => {
  await game.onServer((player) => grow(player, wingSystem));
  await dismissShows(game);
  await game.openFrame(UIConst.COLLECTION, "album", Number(name));
};

/**
 * Dragging the fifth card up by 250 brings lower cards into reach, and the second that follows
 * lets the list settle before the tap.
 */
const tapBelowFold = (card: string) => async (game: Game) => {
  await game.drag("CollectionCardItem[4]", { y: -250 });
  await game.advance(1000);
  await game.tap(card);
};

export default defineScreens({
  screens: {
    album: { frame: UIConst.COLLECTION },
    spirits: {
      frame: UIConst.COLLECTION,
      open: openSeries("1"),
      popups: { companion: "CollectionCardItem[0]", stages: "stageBtn" },
    },
    attire: { frame: UIConst.COLLECTION, open: openSeries("2"), popups: { wings: "CollectionCardItem[0]" } },
    arms: {
      frame: UIConst.COLLECTION,
      open: openSeries("3"),
      popups: { last: "CollectionCardItem[3]", godware: tapBelowFold("万宗道剑"), sword: tapBelowFold("青霜剑") },
    },
    beasts: { frame: UIConst.COLLECTION, open: openSeries("4") },
    albumProfile: {
      async open(game) {
        await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(App.playerVo.uid));
        await game.drag("PlayerInfoAlert > 神剑", { x: -280 });
        await game.advance(1000);
        await game.tap("PlayerInfoAlert > 图鉴");
      },
      close: "closeBtn",
    },
    albumRank: {
      async open(game) {
        await game.openFrame(UIConst.COLLECTION);
        await game.tap("rankBtn");
      },
      // The ranking was opened from the collection, so both frames have to go.
      async close(game) {
        await game.closeFrame("WorldRankFrame");
        await game.closeFrame(UIConst.COLLECTION);
      },
    },
  },
});
