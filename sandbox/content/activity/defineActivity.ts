import type { ActivityRow } from "@sandbox/server/activity/schedule";
import type { FunnyCondVo } from "@/activity/model/protocol";
import { parseGoodsList } from "@/core/goods/goodsList";

export interface TierRecipe extends Partial<FunnyCondVo> {
  title: string;
  /** A goods text. */
  rewards: string;
  /** The progress needed, and the claims allowed; both are 1 when absent. */
  target?: number;
  limit?: number;
}

/** The id of an activity's tier, by its place from 1. */
export const tierId = (activityId: number, place: number): number => activityId * 100 + place;

/** A row of `funnytemp`. */
export function defineActivity(activity: Omit<ActivityRow, "bagList">, tiers: readonly TierRecipe[]): ActivityRow {
  const bagList = tiers.map(({ title, rewards, target = 1, limit = 1, ...condition }, index) => ({
    id: tierId(activity.id, index + 1),
    sort: index + 1,
    bagTitle: title,
    conditionList: [{ value: target, ...condition }],
    totalFinish: target,
    totalGet: limit,
    rewardList: parseGoodsList(rewards).map(({ tid, count }) => ({ tempId: tid, count })),
  }));
  return { sort: activity.id, ...activity, bagList };
}
