import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyCondVo } from "@/activity/model/protocol";
import { RankType } from "@/social/ranks/RankType";

/** The activities in which all players buy together, each with the list of its keenest buyers. */
export const TEAM_BUYS = [
  { activity: ActivityType.ThemeTeamBuy, list: RankType.TEAMBUY_RANK },
  { activity: ActivityType.WealthGroupBuy, list: RankType.WEALTH_TEAMBUY_RANK },
  { activity: ActivityType.CombinedTeamBuy, list: RankType.COMB_TEAMBUY_RANK },
] as const;

/** The goods have a price, `p3`. The other tiers are gifts, which open by how much all players have bought. */
export const isForSale = ({
  conditionList: [condition],
}: {
  conditionList: readonly Partial<FunnyCondVo>[];
}): boolean => Boolean(condition?.p3);
