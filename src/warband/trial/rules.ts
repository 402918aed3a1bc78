import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type ChallengePrice, challengePrice } from "@/pve/fallFairy/rules";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The challenges of a day, how many more can be bought, the currency and the price of one. */
    BATTLE_TEAM_TRIAL_COUNT: number[];
  }
}
ConfigManager.instance.define("BATTLE_TEAM_TRIAL_COUNT", asNumbers, "0,0,0,0");

/** The item that brings another challenge, and the `p1` by which its use is known. */
export const TRIAL_TICKET = 500_402_401;
export const TRIAL_TICKET_KIND = 32_150;

export const trialPrice = (): ChallengePrice =>
  challengePrice(ConfigManager.instance.getDataByName(ConfigConst.BATTLE_TEAM_TRIAL_COUNT));

/** What the places of a season earn each member, by turns. */
export const TRIAL_REWARDS = { ends: [1, 2, 3, 5, 10], preview: 493, seasons: 3 } satisfies RankRewards;
