import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { damageRankRewards } from "../modes/steps/rankRewards";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Each percentage of the monster god's life at which there is a lucky roll. */
    DEMON_GODS_HP: number[];
  }
}
ConfigManager.instance.define("DEMON_GODS_HP", asNumbers);

/** What `CampaignRequest.monsterGod` asks for. */
export const MonsterGodOp = { Info: 1, Enter: 2 } as const;

/** The preview key of what those who have hurt the god roll for. */
export const GOD_TREASURE = "366_1";

export const GOD_RANK_REWARDS = damageRankRewards("god_self");
export const GOD_GUILD_REWARDS = damageRankRewards("god_guild");
