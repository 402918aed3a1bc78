import type { ActivityData, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";

type PassTier = Pick<TierDefinition, "id" | "conditionList" | "totalFinish">;

/** Every task of the pass pays everybody, and pays more to whoever has bought the pass. */
export const PassReward = { Free: 1, Vip: 2 } as const;
export type PassReward = (typeof PassReward)[keyof typeof PassReward];

/** How far the player is with a task; its condition's `value` is a `RelicDeed`. */
export const deedsDone = ({ conditionList: [condition] }: PassTier, { p5 }: ActivityData): number =>
  p5.deeds?.[condition?.value ?? 0] ?? 0;

export const isVipTaken = ({ id }: PassTier, { p5 }: ActivityData): boolean => p5.best?.includes(id) ?? false;

/** What everybody gets: `p6` of the goods `p5`. */
export const freeReward = ({ conditionList: [condition] }: PassTier): GoodsAmount => ({
  tid: condition?.p5 ?? 0,
  count: condition?.p6 ?? 0,
});

export const vipRewards = ({ rewardList }: Pick<TierDefinition, "rewardList">): GoodsAmount[] =>
  rewardList.map(({ tempId, count }) => ({ tid: tempId, count }));
