/*
 * Describes the rank screens for the sweep: how each is opened and closed, and which popups and
 * tabs it has. The login greetings and the paid list first get their places pushed from the server
 * side, and only then is the client told to show them.
 */
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { RankPush } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";

const endPeriod = (game: Game, claimed: boolean) =>
  game.onServer((player) => player.push(RankPush.lastPlaces, { [RankType.rank_grade]: { place: 5, claimed } }));

async function showRanks(game: Game): Promise<void> {
  await endPeriod(game, true);
  await game.evaluate(({ openSampleRanks }) => openSampleRanks());
}

/** The leaders who greet after login; the player comes far behind them. */
async function greet(game: Game, popup: "LoginRankPop1" | "LoginRankPop2", key: string, type: RankType): Promise<void> {
  await game.onServer((player) => {
    // Index 0, 1 and 2 give scores 9000, 8900 and 8800 at places 1, 2 and 3.
    const places = ["沈清秋", "洛冰河", "柳清歌"].map((n, index) => ({ n, s: 9000 - 100 * index, r: index + 1 }));
    const look = { x: 1, f: 1, v: 0, type };
    const own = { ...look, n: player.name, s: 120, r: 47, me: 1 };
    player.push(RankPush.login, { [key]: [...places.map((place) => ({ ...look, ...place })), own] });
  });
  // The popup is handed only the key, so the push with the places under that key has to come
  // first.
  await game.evaluate(({ App }, [id, list]) => void App.ui.showPopup(id, list), [popup, key] as const);
}

/**
 * Runs with the list of `showRanks` already open, and turns its claimed place into an unclaimed
 * one before the tap.
 */
async function showLastPeriod(game: Game): Promise<void> {
  await endPeriod(game, false);
  await game.tap("lastBtn");
}

export default defineScreens({
  screens: {
    ranks: {
      frame: UIConst.RANKFRAME,
      popups: { deeds: "boxBtn" },
      tabs: { rebirth: "转生", shikigami: "式神", wings: "仙翼", artifacts: "神兵" },
    },
    loginPodium: (game) => greet(game, "LoginRankPop2", "17101", RankType.rank_cap),
    loginList: (game) => greet(game, "LoginRankPop1", "17102", RankType.world_road),
    entry: {
      open: (game) => game.evaluate(({ showSampleEntry }) => showSampleEntry()),
      // The panel was put on a layer directly, so it is disposed of here.
      close: (game) => game.evaluate(({ find }) => find("NewRankEnterView2").dispose()),
    },
    crossRanks: (game) => game.evaluate(({ App }) => void App.ui.open("RankFrame", 1)),
    anyRanks: {
      open: showRanks,
      popups: { span: "BaseRankTierItem[3] > lockBtn", last: { open: showLastPeriod } },
    },
  },
});
