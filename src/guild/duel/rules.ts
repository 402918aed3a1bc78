import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What each further challenge of a day costs. */
    FAMILY_DUEL_BUY_CONFIG: number[];
  }
}
ConfigManager.instance.define("FAMILY_DUEL_BUY_CONFIG", asNumbers);

export const DUEL_SWITCH = 469;
export const DUEL_JUMP = 32_010;
export const DUEL_SCENE = 92;
export const DUEL_MAP = 32_092;

/** The challenges that a duel brings everybody. */
export const DUEL_CHALLENGES = 3;

/** The preview keys of what the winners, the losers and the best fighter are paid. */
export const DUEL_PRIZE = { won: "468_1", lost: "468_2", best: "468_3" } as const;
export const DUEL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 50], preview: 32_010 };

export const duelPrices = (): readonly number[] => ConfigManager.instance.getDataByName("FAMILY_DUEL_BUY_CONFIG") ?? [];
