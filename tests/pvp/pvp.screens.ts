import { UIConst } from "@/core/ui/UIConst";
import { DAN_RANKS } from "@/pvp/danBattle/rules";
import { RankType } from "@/social/ranks/RankType";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    arena: { frame: UIConst.ARENA, popups: { tiers: "rewardBtn" } },
    arenaRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.arena_week, [RankType.arena_week]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    danBattle: { frame: UIConst.DAN_BATTLE, popups: { steps: "rewardBtn", records: "recordBtn" } },
    crossLadder: { frame: UIConst.ARENA_CROSS, popups: { history: "historyBtn" } },
    crossFinals: {
      async prepare(game) {
        await game.gm("clock 144");
      },
      frame: UIConst.ARENA_CROSS,
    },
    danRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.DANBATTTLE_RANK_1, [...DAN_RANKS]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
  },
});
