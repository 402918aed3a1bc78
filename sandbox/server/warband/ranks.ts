/*
 * Registers the season's board of bands; without a score function of its own, it ranks them by
 * what earnForBand has tallied.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { RankType } from "@/social/ranks/RankType";
import { leastSeasonScore, SEASON_REWARDS } from "@/warband/model/rules";
import { bandBoard } from "./points";

export default defineServerFeature({
  rankBoards: {
    [RankType.BATTLE_TEAM_RANK]: bandBoard(RankType.BATTLE_TEAM_RANK, {
      rewards: SEASON_REWARDS,
      leastScore: leastSeasonScore,
    }),
  },
});
