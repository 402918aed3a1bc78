import type { ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { RunState } from "./ActivityRun";

export const rewardsOf = (tiers: readonly TierDefinition[]): GoodsAmount[] =>
  tiers.flatMap(({ rewardList }) => rewardList.map(({ tempId: tid, count }) => ({ tid, count })));

/** What the player has earned, but never claimed: for the `untaken` of activities whose tiers ask for progress. */
export function unclaimed(
  { bagList }: Pick<ActivityTemplate, "bagList">,
  { actData, claims }: RunState,
  progressOf: (tier: TierDefinition) => number = () => actData.p1,
): GoodsAmount[] {
  return rewardsOf(bagList.filter((tier) => progressOf(tier) >= tier.totalFinish && !claims[tier.id]));
}

/** For draws that were paid for and never made, where each prize is won once. */
export const undrawn = (prizes: readonly TierDefinition[], { claims }: RunState, drawsLeft: number): GoodsAmount[] =>
  rewardsOf(prizes.filter(({ id }) => !claims[id]).slice(0, Math.max(0, drawsLeft)));
