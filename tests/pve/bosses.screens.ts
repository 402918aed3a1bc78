/*
 * Tells the screen sweep how to show the boss fights' results, lists and tips without fighting.
 * Most result frames go through one helper with sample data, while the other views are opened with
 * data given here.
 */
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { MapPush } from "@/world/map/protocol";
import { showResult } from "./sampleResults";

const LOSS = { r: 2, awards: [] };

/**
 * Returns a closer for the named view. The name goes along as an argument, because the callback
 * runs in the page.
 */
const dismiss = (view: string) => (game: Game) => game.evaluate(({ find }, name) => find(name).dispose(), view);

/**
 * Opens the frame first and pushes the sample list after it, then waits for a name from the list
 * as proof that it was drawn.
 */
async function showBossList(game: Game): Promise<void> {
  await game.evaluate(({ App }) => void App.ui.showPopup("BossListFrame"));
  await game.until("BossListFrame");
  // The rows differ on purpose: one has an owner and a guild, one an attack time 300 seconds
  // ahead, and one full life with an empty owner. The clock is in milliseconds and atktime in
  // seconds, hence the division by 1000.
  await game.onServer((player) =>
    player.push(MapPush.bossList, [
      { id: 1, hd: 201, fd: 4, n: "啸山虎王", h: 640, ow: "云中客", owf: "青云门" },
      { id: 2, hd: 202, fd: 5, n: "大力牛魔", atktime: player.now / 1000 + 300 },
      { id: 3, hd: 203, fd: 6, n: "九尾妖狐", h: 1000, ow: "" },
      { id: 0, sp: 1 },
    ]),
  );
  await game.until("啸山虎王");
}

export default defineScreens({
  screens: {
    chapterWon: (game) => showResult(game, "MainBossWinFrame"),
    chapterLost: (game) => showResult(game, "MainBossLoseFrame", LOSS),
    bossWon: (game) => showResult(game, "BossWinFrame"),
    worldBossWon: (game) => showResult(game, "CrossBossWinFrame"),
    plainWin: (game) => showResult(game, "ResultWinFrame"),
    companionsWin: (game) => showResult(game, "ShikigamiResultWinFrame"),
    bareWin: (game) => showResult(game, "ResultWinNoItemFrame"),
    duelWon: (game) => showResult(game, "PvPWinFrame", { points: 30 }),
    duelLost: (game) => showResult(game, "PvPLoseFrame", LOSS),
    noReward: (game) => showResult(game, "NoRewardResultFrame"),
    bossList: showBossList,
    rareBoss: (game) =>
      game.evaluate(({ App }) => void App.ui.showPopup("RareBossPop", { id: 1, model: "boss203", name: "九尾妖狐" })),
    ownership: {
      // Builds and shows the view directly instead of asking for a pop-up by name, so closing it
      // means disposing of it.
      open: (game) =>
        game.evaluate(({ BossBelongView }) =>
          new BossBelongView().set({ data: { uid: 7, name: "云中客", lefthp: 999, hp: 1000 } }).show(),
        ),
      close: dismiss("BossBelongView"),
    },
    revivedBoss: {
      // Camp 1 is the one that the helper writes into the table itself.
      open: (game) => game.evaluate(({ announceRevival }) => announceRevival(1)),
      close: "BossReviveTip > closeBtn",
    },
    revival: {
      // The callback is empty, so nothing follows from the view here.
      open: (game) => game.evaluate(({ RevivalView }) => new RevivalView().show(5, () => {})),
      close: dismiss("RevivalView"),
    },
  },
});
