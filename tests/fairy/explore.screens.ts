/*
 * Describes the screens of exploring and of the land god, with one player prepared for all of
 * them. The records are set on the server so that the lists show entries in different states, and
 * the reload brings them to the client.
 */
import { rebirth } from "@sandbox/server/core/rebirth";
import { exploring } from "@sandbox/server/fairy/explore/explore";
import { landGod, landGodFurnace } from "@sandbox/server/fairy/explore/landGod";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { growth } from "@sandbox/server/fairy/growth/growth";
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { Fairy } from "@/fairy/finding/protocol";

/**
 * In seconds, like player.second, to which it is added.
 */
const HOUR = 3600;

async function begin(game: Game): Promise<void> {
  await game.login("veteran");
  await game.onServer((player) => {
    const { second } = player;
    fairies.of(player).fairies[Fairy.TenBodies] = { star: 1, exp: 0 };
    growth.of(player).tenBodies.grades = { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1 };
    // One run ended a second ago and the other has 30 hours left, so a finished and a running
    // entry show together. The quick popup is opened from the second.
    Object.assign(exploring.of(player), {
      exp: 45,
      runs: [
        { s: 1, id: 32401, t: second - 1, f: [1] },
        { s: 2, id: 32402, t: second + 30 * HOUR, f: [2, 3] },
      ],
    });
    Object.assign(landGod.of(player), { stars: { 1: 1 }, shown: 1, wish: 17 });
    rebirth.of(player).grade = 6;
    // Slots 1, 3 and 4 are taken, which leaves slot 2 free for the offer popup.
    landGodFurnace.of(player).slots = [
      { i: 300232441, t: 1, s: 1, p: 1 },
      { i: 300232443, t: second + 30 * HOUR, s: 0, p: 3 },
      { i: 300232442, t: 0, s: 0, p: 4 },
    ];
  });
  await game.reload();
}

export default defineScreens({
  start: begin,
  screens: {
    explore: {
      frame: UIConst.FIND_FAIRY_PRI,
      open: (game) => game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.TenBodies, 1),
      popups: { plan: "ExploreView > exploreBtn", quick: "ExploreMainItem[1] > quickBtn" },
    },
    exploreGrade: {
      // Shown directly, without playing an exploration to its end.
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("ExploreUpPop", 1)),
      close: "ExploreUpPop > closeBtn",
    },
    landGod: {
      frame: "LandGodFrame",
      popups: { offer: "slot2 > lockBtn", speed: "LandGodView > speedBtn", output: "LandGodView > outputBtn" },
      tabs: { types: "神位", spirits: "地灵" },
    },
  },
});
