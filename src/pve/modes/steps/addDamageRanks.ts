import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import type { RankType } from "@/social/ranks/RankType";
import { addRankMode, type RankMode } from "@/social/ranks/rankModes";
import type { RankRewards } from "@/social/ranks/rankSteps";

interface DamageRank {
  type: RankType;
  title: string;
  /** They may depend on the player. */
  rewards: RankRewards | (() => RankRewards);
  /** The least damage that has a place. */
  least?(): number;
  texts?: RankMode["texts"];
}

/** The lists of the damage that players and guilds do to a boss in a day. */
export function addDamageRanks(players: DamageRank, guilds: DamageRank): void {
  addRankMode(players.type, modeOf(players, "rank112"));
  addRankMode(guilds.type, modeOf({ ...guilds, texts: guildTexts }, "rank111"));
}

function modeOf({ title, rewards, least, texts }: DamageRank, limitKey: string): RankMode {
  const limit = () => {
    const damage = least?.() ?? 0;
    return damage > 0 ? Language.getString(limitKey, StringUtil.formatNumber_4(damage)) : "";
  };
  return {
    title,
    get rewards() {
      return typeof rewards === "function" ? rewards() : rewards;
    },
    score: "familyboss47",
    limit,
    texts,
  };
}
