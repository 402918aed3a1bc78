/*
 * Describes the random card screens for the sweep. The slots appear once as found and once with
 * cards placed, so that the popups for changing and picking can be reached; the combining view
 * fills its choice automatically first.
 */
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

async function openPlaced(game: Game): Promise<void> {
  await game.openFrame(UIConst.PHANTOM_XIAN, 4);
  await game.tap("RandomCardSlotsView > autoBtn");
  // The confirmation need not come up, for instance when nothing is left to place, and a tap on a
  // missing button would get nowhere.
  if (await game.sees("RandomCardAutoPop")) await game.tap("RandomCardAutoPop > okBtn");
  await game.advance(1000);
}

export default defineScreens({
  screens: {
    randomCardSlots: {
      open: (game) => game.openFrame(UIConst.PHANTOM_XIAN, 4),
      frame: UIConst.PHANTOM_XIAN,
      popups: { best: "RandomCardSlotsView > autoBtn" },
    },
    randomCards: { frame: UIConst.PHANTOM_XIAN, open: openPlaced, popups: { change: "cells0", pick: "cells4" } },
    randomCombine: {
      frame: UIConst.PHANTOM_XIAN,
      async open(game) {
        await game.openFrame(UIConst.PHANTOM_XIAN, 4);
        await game.tap("TabRow > 合成");
        await game.tap("RandomCardCombineView > autoBtn");
      },
      popups: { pick: "leftItem" },
      tabs: { preview: "previewBox" },
    },
    randomCardPacks: { frame: "RandomCardPackFrame" },
  },
});
