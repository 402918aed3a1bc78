import { guildTexts } from "@/social/ranks/kit/placeTexts";
import type { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import type { RankRewards } from "@/social/ranks/rankSteps";

interface DamageRank {
  type: RankType;
  title: string;
  rewards: RankRewards;
}

/** The lists of the damage that players and guilds do to a boss in a day. */
export function addDamageRanks(players: DamageRank, guilds: DamageRank): void {
  const score = "familyboss47";
  addRankMode(players.type, { ...players, score });
  addRankMode(guilds.type, { ...guilds, score, texts: guildTexts });
}
