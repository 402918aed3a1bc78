/*
 * Sets up and opens the expedition's screens for the sweep. The preparations are wrapped in once,
 * and the one for the area builds on the one that founds the band and fills the line-up. Screens
 * without a frame of their own open popups through App.ui and close them again by taps, while the
 * battle is shown from made-up data.
 */
import { bandOf } from "@sandbox/server/warband/bands";
import { lineUps } from "@sandbox/server/warband/divine/barracks";
import { climbOf } from "@sandbox/server/warband/divine/climb";
import { UIConst } from "@/core/ui/UIConst";
import { eventsAt, FIRST_POSITION, positionOf } from "@/warband/divine/positions";
import { DivinePush, FighterKind } from "@/warband/divine/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { once } from "../driver/sweep/once";
import { foundBand } from "./bandSteps";

const prepare = once(async (game) => {
  await foundBand(game);
  await game.onServer((player) => {
    const lineUp = lineUps.of(player);
    // Replaces just the two kinds of fighter named here and leaves the rest of the line-up alone.
    // The push that follows brings it to the client without a reload.
    Object.assign(lineUp, { [FighterKind.Companion]: [1, 2, 3, 4, 7], [FighterKind.Phantom]: [1] });
    player.push(DivinePush.lineUp, lineUp);
  });
});

/** The band stands on the second floor, and has beaten a guardian of the first. */
const climb = once(async (game) => {
  await prepare(game);
  await game.onServer((player) => {
    const band = bandOf(player);
    // The guardian is looked up at a position on the first floor, while the layer below is set to
    // the second, so the area has both a current floor and a passed one to show.
    const [guardian = 0] = eventsAt(positionOf(1, 1, 5));
    if (!band) return;
    const climb = climbOf(player.world, band);
    climb.layer = positionOf(1, 2, 3);
    // A life of 0 stands for a beaten boss, unlike a missing entry, which would say nothing about
    // a fight.
    climb.bosses[guardian] = { life: 0, attacks: [] };
  });
  // Layer and boss were changed on the server without a push, so the client has to load them anew.
  await game.reload();
});

/** A fight that doesn't end, so that every visit shows the same. */
async function showBattle(game: Game): Promise<void> {
  const [boss = 0] = eventsAt(FIRST_POSITION);
  await game.evaluate(({ App }, id) => {
    // Both sides get the same figures and differ only in name.
    const side = { hp: 9000, now: 9000, left: 7200, cap: 800 };
    const round = { _x_lv: "own", _x_dmg: 620, _h_fs: 90, _h_dmg: 310 };
    // The data is put in place before the popup opens, since no fight has been asked of the
    // server.
    App.dem.battleData = {
      self: "own",
      lvs: { own: { ...side, name: "流云" }, foe: { ...side, name: "朔风狼主" } },
      nhp: 800,
      logs: { round: [round, round] },
    };
    void App.ui.showPopup("DExpBattleMainView", id);
  }, boss);
  // A fixed step of the clock brings the fight to the same moment at each visit.
  await game.advance(1200);
}

export default defineScreens({
  screens: {
    divineExpedition: {
      frame: "DivineExpeditionFrame",
      prepare,
      popups: { spoils: "awardBtn", legion: "changeBtn" },
      tabs: { ranks: "神域榜" },
    },
    divineArea: {
      frame: UIConst.SPACE_DIVINE,
      prepare: climb,
      popups: {
        boss: "朔风狼主",
        mine: { open: "星铁矿脉", popups: { companions: "MiningEventPop > allrightBtn" } },
      },
      tabs: { passed: "第1层" },
    },
    divineFighters: {
      prepare,
      async open(game) {
        await game.evaluate(({ App }) => void App.ui.showPopup("DivineExpUpMainPop"));
        await game.tap("DivineExpUpMainPop > placeLists2 > FighterPlaceItem[0]");
      },
      // Closes from the top down: the list of fighters lies over the main popup it was opened
      // from.
      async close(game) {
        await game.tap("DivineExpFightPop > closeBtn");
        await game.tap("DivineExpUpMainPop > closeBtn");
      },
    },
    divineFighter: {
      prepare,
      async open(game) {
        await game.evaluate(({ App }) => void App.ui.showPopup("DivineExpUpMainPop"));
        // Held for 700 ms, the same place that opens the list of fighters on a tap shows the tips
        // instead.
        await game.press("DivineExpUpMainPop > placeLists2 > FighterPlaceItem[0]", 700);
        await game.until("DExpUpfightTips");
      },
      async close(game) {
        await game.tap("DExpUpfightTips > closeBtn");
        await game.tap("DivineExpUpMainPop > closeBtn");
      },
    },
    divineBattle: {
      prepare,
      open: showBattle,
      // The fight wouldn't end by itself soon, so it is cut short first, and okBtn then leaves the
      // result.
      async close(game) {
        await game.tap("jumpBtn");
        await game.tap("DExpBattleMainView > okBtn");
      },
    },
  },
});
