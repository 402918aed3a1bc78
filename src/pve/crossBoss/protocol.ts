import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { damageRankRewards } from "../modes/steps/rankRewards";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The hours of the day from which and until which the cross-server boss is there. */
    CROSS_BOSS_OPEN: number[];
    /** The challenges of a day, how many more can be bought, and the price of one. */
    CROSS_BOSS_CONFIG: number[];
    /** Each percentage of its life at which there is a lucky roll. */
    CROSS_BOSS_LUCKY: number[];
  }
}
for (const name of ["CROSS_BOSS_OPEN", "CROSS_BOSS_CONFIG", "CROSS_BOSS_LUCKY"] as const) {
  ConfigManager.instance.define(name, asNumbers);
}

/** What `CampaignRequest.crossBoss` asks for. */
export const CrossBossOp = { Info: 1, Claim: 2, Buy: 3 } as const;

export const CROSS_RANK_REWARDS = damageRankRewards("455_1");
export const CROSS_GUILD_REWARDS = damageRankRewards("455_2");
