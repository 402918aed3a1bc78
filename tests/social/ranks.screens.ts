import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { RankPush } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";

const endPeriod = (game: Game, claimed: boolean) =>
  game.onServer((player) => player.push(RankPush.lastPlaces, { [RankType.rank_cap]: { place: 5, claimed } }));

async function showRanks(game: Game): Promise<void> {
  await endPeriod(game, true);
  await game.evaluate(({ openSampleRanks }) => openSampleRanks());
}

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
    loginPodium: (game) => game.evaluate(({ App }) => void App.ui.showPopup("LoginRankPop2", "17101")),
    loginList: (game) => game.evaluate(({ App }) => void App.ui.showPopup("LoginRankPop1", "17102")),
    entry: {
      open: (game) => game.evaluate(({ showSampleEntry }) => showSampleEntry()),
      close: (game) => game.evaluate(({ find }) => find("NewRankEnterView2").dispose()),
    },
    crossRanks: (game) => game.evaluate(({ openCrossRanks }) => openCrossRanks()),
    anyRanks: {
      open: showRanks,
      popups: { span: "BaseRankTierItem[3] > lockBtn", last: { open: showLastPeriod } },
    },
  },
});
