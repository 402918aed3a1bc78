import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import type { RankMode } from "@/social/ranks/rankModes";
import { ATHENA_RANK_REWARDS } from "./athenaRewards";

export const ATHENA_RANK = RankType.ATHENA_RANK;

/** Whose favour is the highest, with the names that the players have given Athena. */
export const athenaRankMode: RankMode = {
  title: "athena_rank",
  score: "athena_71",
  power: "athenaChild6",
  rewards: ATHENA_RANK_REWARDS,
  texts: ({ yn }) => ({ power: yn || Language.getString("athena_0") }),
};
