import { showResult } from "@tests/pve/sampleResults";
import { UIConst } from "@/core/ui/UIConst";
import { CopyOp, CopyRequest } from "@/couple/dungeon/protocol";
import { CpPage } from "@/couple/frame/CpPage";
import { PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { trialCamps } from "@/couple/trial/rules";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { beMarried } from "./beMarried";

const page = (key: number) => async (game: Game) => {
  await beMarried(game);
  await game.advance(4000);
  await game.evaluate(({ App }) => App.ui.closeAll());
  await game.openFrame(UIConst.CPFRAME, key);
};
const leave = (game: Game) => game.evaluate(({ App }) => App.scene.enterChapter());
/** Plays on without the onlookers, whose comments run across everything. */
async function watch(game: Game, ms: number): Promise<void> {
  await game.advance(ms);
  await game.evaluate(({ App }) => App.barrage.stopBarrage());
  await game.advance(300);
}
const close = (game: Game) => game.closeFrame(UIConst.CPFRAME);

export default defineScreens({
  screens: {
    coupleTrial: { open: page(CpPage.Trial), close, popups: { stages: "stageBtn" } },
    couplePvp: { open: page(CpPage.Pvp), close },
    coupleRanks: {
      async open(game) {
        await page(CpPage.Trial)(game);
        await game.tap("CpTrialView > rankBtn");
        await game.advance(1500);
      },
      close: (game) => game.evaluate(({ App }) => App.ui.closeAll()),
    },
    trialFight: {
      async open(game) {
        await beMarried(game);
        await game.evaluate(
          ({ App }, [map = 0]) => App.scene.enter(map),
          trialCamps().map(({ mapid }) => mapid),
        );
        await watch(game, 9000);
      },
      close: leave,
    },
    pvpFight: {
      async open(game) {
        await page(CpPage.Pvp)(game);
        await game.evaluate(
          ({ App }, { request, op }) => void (App.cp.cpPvpInfo.life || App.socket.sendArgs(request, op, 0)),
          { request: PvpRequest.act, op: PvpOp.Enter },
        );
        await game.tap("pvpBtn");
        await watch(game, 7000);
      },
      close: leave,
    },
    dungeon: {
      open: page(CpPage.Couple),
      close,
      popups: { entry: "copyBtn" },
    },
    dungeonFight: {
      async open(game) {
        await page(CpPage.Couple)(game);
        // The sweep may come back more often than a couple can.
        await game.evaluate(
          ({ App }, { request, op }) => void (App.cp.cpCopyCount || App.socket.sendArgs(request, op)),
          { request: CopyRequest.act, op: CopyOp.Buy },
        );
        await game.tap("copyBtn");
        await game.tap("goBtn");
        await watch(game, 8000);
      },
      close: leave,
    },
    pvpLost: (game) => showResult(game, "CpPvpLoseFrame", { r: 2, awards: [] }),
    trialWon: (game) => showResult(game, "CpTrialWinFrame"),
  },
});
