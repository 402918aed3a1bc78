import { Language } from "@/core/text/Language";
import { scoreText } from "../kit/placeTexts";
import type { LoginPlace } from "../protocol";
import { RankType } from "../RankType";

const GUILD_LISTS: readonly (string | undefined)[] = [
  RankType.familyboss_corss_rank,
  RankType.TRIAL_TOWER_CORSS_RANK,
  RankType.MINE_FAMILY,
];

/** The name of a leader, with the score where one was sent. Guild lists name the guild. */
export function loginPlaceName({ n, s, fn = "", type }: LoginPlace): string {
  if (!s || type === RankType.rank_cross_four_boss) return n;
  return Language.getString("rankpop6", GUILD_LISTS.includes(type) ? fn : n, scoreText(type ?? "", s));
}
