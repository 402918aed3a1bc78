import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers, asTexts } from "@/core/config/configParsers";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { damageRankRewards } from "../modes/steps/rankRewards";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The hours of the day from which and until which the cross-server boss is there. */
    CROSS_BOSS_OPEN: number[];
    /** The challenges of a day, how many more can be bought, and the price of one. */
    CROSS_BOSS_CONFIG: number[];
    /** Each percentage of its life at which there is a lucky roll. */
    CROSS_BOSS_LUCKY: number[];
    /** What mails call the lists of the players and of the guilds. */
    CROSS_BOSS_LISTS: string[];
  }
}
for (const name of ["CROSS_BOSS_OPEN", "CROSS_BOSS_CONFIG", "CROSS_BOSS_LUCKY"] as const) {
  ConfigManager.instance.define(name, asNumbers);
}
ConfigManager.instance.define("CROSS_BOSS_LISTS", asTexts);

/** What `CampaignRequest.crossBoss` asks for. */
export const CrossBossOp = { Info: 1, Claim: 2, Buy: 3 } as const;

/** What the places earn in the band that begins with this stage of rebirth. */
export const crossRankRewards = (stage: number): RankRewards => damageRankRewards(`455_${stage}`);
