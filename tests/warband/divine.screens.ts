import { bandOf } from "@sandbox/server/warband/bands";
import { lineUps } from "@sandbox/server/warband/divine/barracks";
import { climbOf } from "@sandbox/server/warband/divine/expedition";
import { UIConst } from "@/core/ui/UIConst";
import { eventsAt, FIRST_POSITION, positionOf } from "@/warband/divine/positions";
import { DivinePush, FighterKind } from "@/warband/divine/protocol";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundBand } from "./bandSteps";

async function prepare(game: Game): Promise<void> {
  await foundBand(game);
  await game.onServer((player) => {
    const lineUp = lineUps.of(player);
    Object.assign(lineUp, { [FighterKind.Companion]: [1, 2, 3, 4, 7], [FighterKind.Phantom]: [1] });
    player.push(DivinePush.lineUp, lineUp);
  });
}

/** A fight that doesn't end, so that every visit shows the same. */
async function showBattle(game: Game): Promise<void> {
  await prepare(game);
  const [boss = 0] = eventsAt(FIRST_POSITION);
  await game.evaluate(({ App }, id) => {
    const side = { hp: 9000, now: 9000, cap: 800 };
    const round = { _x_lv: "own", _x_dmg: 620, _h_fs: 90, _h_dmg: 310 };
    App.dem.battleData = {
      self: "own",
      lvs: { own: { ...side, name: "流云" }, foe: { ...side, name: "朔风狼主" } },
      nhp: 800,
      logs: { round: [round, round] },
    };
    void App.ui.showPopup("DExpBattleMainView", id);
  }, boss);
  await game.advance(1200);
}

export default defineScreens({
  screens: {
    divineExpedition: {
      async open(game) {
        await prepare(game);
        await game.openFrame("DivineExpeditionFrame");
      },
      close: (game) => game.closeFrame("DivineExpeditionFrame"),
      popups: { spoils: "awardBtn", legion: "changeBtn" },
      tabs: { ranks: "神域榜" },
    },
    divineArea: {
      async open(game) {
        await prepare(game);
        await game.onServer((player) => {
          const band = bandOf(player);
          const [guardian = 0] = eventsAt(positionOf(1, 1, 5));
          if (!band) return;
          const climb = climbOf(player.world, band);
          climb.layer = positionOf(1, 2, 3);
          climb.bosses[guardian] = { life: 0, attacks: [] };
        });
        await game.reload();
        await game.openFrame(UIConst.SPACE_DIVINE);
      },
      close: (game) => game.closeFrame(UIConst.SPACE_DIVINE),
      popups: {
        boss: "朔风狼主",
        mine: { open: "星铁矿脉", popups: { companions: "MiningEventPop > allrightBtn" } },
      },
      tabs: { passed: "第1层" },
    },
    divineFighters: {
      async open(game) {
        await prepare(game);
        await game.evaluate(({ App }) => void App.ui.showPopup("DivineExpUpMainPop"));
        await game.tap("DivineExpUpMainPop > placeLists2 > FighterItem[0]");
      },
      async close(game) {
        await game.tap("DivineExpFightPop > closeBtn");
        await game.tap("DivineExpUpMainPop > closeBtn");
      },
    },
    divineBattle: {
      open: showBattle,
      async close(game) {
        await game.tap("jumpBtn");
        await game.tap("DExpBattleMainView > okBtn");
      },
    },
  },
});
