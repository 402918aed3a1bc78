import type { TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ActivityKind, Untaken } from "./ActivityKind";
import type { RunState } from "./ActivityRun";

type Progress = (tier: TierDefinition, state: RunState) => number;

export const rewardsOf = (tiers: readonly TierDefinition[]): GoodsAmount[] =>
  tiers.flatMap(({ rewardList }) => rewardList.map(({ tempId: tid, count }) => ({ tid, count })));

/** Tiers that were reached, but never claimed. */
export const unclaimedBy =
  (progressOf: Progress): Untaken =>
  ({ bagList }, state) =>
    rewardsOf(bagList.filter((tier) => progressOf(tier, state) >= tier.totalFinish && !state.claims[tier.id]));

/** The same where `actData.p1` counts for all tiers. */
export const unclaimed = unclaimedBy((_tier, { actData }) => actData.p1);

/** Packs that were paid for, but never taken. */
export const purchases: Untaken = ({ bagList }, { purchases, claims }) =>
  bagList.flatMap(({ id, rewardList }) => {
    const untaken = (purchases[id] ?? 0) - (claims[id] ?? 0);
    return untaken > 0 ? rewardList.map(({ tempId, count }) => ({ tid: tempId, count: count * untaken })) : [];
  });

/** For free gifts, and for whatever is handed over at once. */
export const nothing: Untaken = () => [];

/** For draws that were paid for and never made, where each prize is won once. */
export const undrawn = (prizes: readonly TierDefinition[], { claims }: RunState, drawsLeft: number): GoodsAmount[] =>
  rewardsOf(prizes.filter(({ id }) => !claims[id]).slice(0, Math.max(0, drawsLeft)));

/** A mere list or announcement: its tiers only tell something, such as what the places of a race earn. */
export const notice: ActivityKind = { progress: () => 0, untaken: nothing };
