/*
 * Describes the screens of the moon box and the harmony draw for the sweep. Five entries share one
 * frame and differ in the page they open; four of these come from `page`, while the box goes
 * through openMoonBox because it needs its choices first. The moon wheel and the box's preview
 * have frames of their own.
 */
import { chooseGrandPrize, chooseSuit } from "@sandbox/server/draw/moon/box";
import type { Game } from "@tests/driver";
import { defineScreens, type Screen } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { DrawPage } from "@/draw/hub/protocol";

/** With a suit and its grand prize chosen. */
async function openMoonBox(game: Game, page: number): Promise<void> {
  // The choices are stored on the server before the frame opens, so that the page can show them
  // from the start.
  await game.onServer((player) => {
    chooseSuit(player, 1);
    chooseGrandPrize(player, 1);
  });
  await game.openFrame(UIConst.LOTTERY_SKGM, page);
}

/**
 * The key picks the page inside the shared frame. The result is a plain object, which the track's
 * entry spreads to add its popup.
 */
const page = (key: number): Screen => ({
  frame: UIConst.LOTTERY_SKGM,
  open: (game) => game.openFrame(UIConst.LOTTERY_SKGM, key),
});

export default defineScreens({
  screens: {
    moonBox: {
      frame: UIConst.LOTTERY_SKGM,
      open: (game) => openMoonBox(game, DrawPage.MoonBox),
      floating: ["FloatingPrize", "MoonBoxSmallReward"],
      popups: { suits: "suitBtn", prizes: "grandBtn", odds: "previewBtn" },
    },
    moonPacks: page(DrawPage.MoonPacks),
    moonTrack: { ...page(DrawPage.MoonTasks), popups: { vip: "vipBtn" } },
    moonTime: page(DrawPage.TimeTreasure),
    moonUpgrade: page(DrawPage.MoonUpgrade),
    moonBoxPre: { frame: "MoonBoxPreFrame" },
    moonWheel: { frame: "MoonWheelFrame", floating: ["MoonWheelPreItem"] },
    harmonyDraw: {
      frame: UIConst.HARMONYDRAW,
      floating: ["HmDrawSmallItem"],
      popups: { floors: "previewBtn" },
      tabs: { charge: "日充" },
    },
  },
});
