import type { ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { RunState } from "./ActivityRun";

/** What the player has earned, but never claimed: for the `untaken` of activities whose tiers ask for progress. */
export function unclaimed(
  { bagList }: Pick<ActivityTemplate, "bagList">,
  { actData, claims }: RunState,
  progressOf: (tier: TierDefinition) => number = () => actData.p1,
): GoodsAmount[] {
  const earned = bagList.filter((tier) => progressOf(tier) >= tier.totalFinish && !claims[tier.id]);
  return earned.flatMap(({ rewardList }) => rewardList.map(({ tempId: tid, count }) => ({ tid, count })));
}
