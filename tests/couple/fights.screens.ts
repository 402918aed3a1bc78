/*
 * Sets up the couple's fighting pages, the fights themselves and their result frames for the
 * sweep. The small helpers build on one another: marry clears the screen after the wedding,
 * openPage goes to a page, and standAt does both for screens that start from a button on that
 * page. Fights run for a set time before they are shown, and are left by returning to the chapter.
 */
import { showResult } from "@tests/pve/sampleResults";
import { UIConst } from "@/core/ui/UIConst";
import { CopyOp, CopyRequest } from "@/couple/dungeon/protocol";
import { CpPage } from "@/couple/frame/CpPage";
import { PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { trialCamps } from "@/couple/trial/rules";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { beMarried } from "./beMarried";

async function marry(game: Game): Promise<void> {
  await beMarried(game);
  // The wedding brings up screens of its own. They get four seconds to appear, so that closeAll
  // catches them and the sweep starts from a bare game.
  await game.advance(4000);
  await game.evaluate(({ App }) => App.ui.closeAll());
}
/**
 * Returns the opener instead of opening at once, so that an entry can name its page in place, as
 * in openPage(CpPage.Pvp).
 */
const openPage = (key: number) => (game: Game) => game.openFrame(UIConst.CPFRAME, key);
const standAt = (key: number) => async (game: Game) => {
  await marry(game);
  await openPage(key)(game);
};
const leave = (game: Game) => game.evaluate(({ App }) => App.scene.enterChapter());
/** Plays on without the onlookers, whose comments run across everything. */
async function watch(game: Game, ms: number): Promise<void> {
  // The barrage is stopped after the wait, not before, so that comments which came up meanwhile go
  // too; the last 300 ms let the picture settle.
  await game.advance(ms);
  await game.evaluate(({ App }) => App.barrage.stopBarrage());
  await game.advance(300);
}
const close = (game: Game) => game.closeFrame(UIConst.CPFRAME);

export default defineScreens({
  screens: {
    coupleTrial: { prepare: marry, open: openPage(CpPage.Trial), close, popups: { stages: "stageBtn" } },
    couplePvp: { prepare: marry, open: openPage(CpPage.Pvp), close },
    coupleRanks: {
      prepare: standAt(CpPage.Trial),
      async open(game) {
        await game.tap("CpTrialView > rankBtn");
        await game.advance(1500);
      },
      // The ranks lie over the couple's frame opened in the preparation, so both are closed
      // together.
      close: (game) => game.evaluate(({ App }) => App.ui.closeAll()),
    },
    trialFight: {
      prepare: marry,
      async open(game) {
        // The page cannot reach trialCamps, so the map ids are worked out here and passed in. The
        // first one is entered, or 0 if the list is empty.
        await game.evaluate(
          ({ App }, [map = 0]) => App.scene.enter(map),
          trialCamps().map(({ mapid }) => mapid),
        );
        await watch(game, 9000);
      },
      close: leave,
    },
    pvpFight: {
      async prepare(game) {
        await standAt(CpPage.Pvp)(game);
        // An earlier visit may have lost the last life.
        if (await game.sees("CpPvpResultPopUI")) await game.tap("CpPvpResultPopUI > okBtn");
        // A new run is asked for only when no life is left; with 2 lives, say, the request is not
        // sent.
        await game.evaluate(
          ({ App }, { request, op }) => void (App.cp.cpPvpInfo.life || App.socket.sendArgs(request, op, 0)),
          { request: PvpRequest.act, op: PvpOp.Enter },
        );
      },
      async open(game) {
        await game.tap("CpPvpView > pvpBtn");
        await watch(game, 7000);
      },
      close: leave,
    },
    dungeon: {
      prepare: marry,
      open: openPage(CpPage.Couple),
      close,
      popups: { entry: "copyBtn" },
    },
    dungeonFight: {
      async prepare(game) {
        await standAt(CpPage.Couple)(game);
        // The sweep may come back more often than a couple can.
        await game.evaluate(
          ({ App }, { request, op }) => void (App.cp.cpCopyCount || App.socket.sendArgs(request, op)),
          { request: CopyRequest.act, op: CopyOp.Buy },
        );
      },
      async open(game) {
        await game.tap("copyBtn");
        await game.tap("goBtn");
        await watch(game, 8000);
      },
      close: leave,
    },
    // The result frames are shown directly with given data, so neither needs a fight that happens
    // to end that way.
    pvpLost: (game) => showResult(game, "CpPvpLoseFrame", { r: 2, awards: [] }),
    trialWon: (game) => showResult(game, "CpTrialWinFrame"),
  },
});
