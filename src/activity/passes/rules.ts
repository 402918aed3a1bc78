import type { ActivityData, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";

declare module "@/activity/model/protocol" {
  interface ActivityDetails {
    /** The tiers of a pass whose better rewards have been taken. */
    best?: number[];
  }
}

/** The requests of a pass besides claiming a tier's free reward. */
export const ActivityPassOp = { Buy: 1, TakeBest: 2, TakeAll: 3 } as const;

/** Whether the better rewards have been unlocked, and how far the player has come. */
export const isPassActive = ({ p1 }: ActivityData): boolean => p1 > 0;
export const passValue = ({ p2 }: ActivityData): number => p2;

type Tier = Pick<TierDefinition, "id" | "conditionList" | "rewardList" | "totalFinish">;

/** Of the tiers marked by `p1`, the next to reach, or else the last. */
export function featuredTier<T extends Tier>(tiers: readonly T[], value: number): T | undefined {
  const marked = tiers.filter(({ conditionList: [condition] }) => condition?.p1);
  return marked.find(({ totalFinish }) => totalFinish > value) ?? marked.at(-1);
}

/** What everybody gets for a tier: `p3` of the goods `p2`. */
export function freeRewardOf({ conditionList: [condition] }: Tier): GoodsAmount {
  return { tid: condition?.p2 ?? 0, count: condition?.p3 ?? 0 };
}

export const bestRewardsOf = ({ rewardList }: Tier): GoodsAmount[] =>
  rewardList.map(({ tempId, count }) => ({ tid: tempId, count }));

/** Whether the better rewards of a tier wait to be taken. */
export function hasBestReward(tier: Tier, data: ActivityData): boolean {
  return isPassActive(data) && passValue(data) >= tier.totalFinish && !data.p5.best?.includes(tier.id);
}
