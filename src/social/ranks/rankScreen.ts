import { StaticData } from "@/core/config/StaticData";
import type { RankType } from "./RankType";

export interface RankScreenList {
  rankType: RankType;
  /** Where there is a list of all servers as well. */
  crossRankType?: RankType;
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The lists that the rank screen offers, by their index. */
    OPEN_RANK_LIST: readonly string[];
    RankConfig: Readonly<Record<string, RankScreenList>>;
  }
}

export interface RankTab {
  index: string;
  rankType: RankType;
}

export const rankTabs = (): RankTab[] =>
  StaticData.OPEN_RANK_LIST.flatMap((index) => {
    const row = StaticData.RankConfig[index];
    return row ? { index, rankType: row.rankType } : [];
  });

export const crossRankTabs = (): RankTab[] =>
  StaticData.OPEN_RANK_LIST.flatMap((index) => {
    const rankType = StaticData.RankConfig[index]?.crossRankType;
    return rankType ? { index, rankType } : [];
  });
