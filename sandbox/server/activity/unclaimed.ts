import { found, type Player, type World } from "@sandbox/server/runtime";
import type { ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { clamp } from "@/engine/math";
import type { ActivityKind, Carried, Untaken } from "./ActivityKind";
import type { ActivityRun, RunState } from "./ActivityRun";

/** How far a tier was in the end. */
type Progress = (tier: TierDefinition, state: RunState) => number;

export const rewardsOf = (tiers: readonly TierDefinition[]): GoodsAmount[] =>
  tiers.flatMap(({ rewardList }) => rewardList.map(({ tempId: tid, count }) => ({ tid, count })));

/** What was won of these tiers, to be `carried`. */
export const wonOf = ({ claims }: RunState, tiers: readonly TierDefinition[]): Carried => ({
  claims: Object.fromEntries(tiers.flatMap(({ id }) => (claims[id] ? [[id, claims[id]]] : []))),
});

/** The tiers that were reached, but never claimed. */
export const tiersLeft = ({ bagList }: ActivityTemplate, state: RunState, progressOf: Progress): TierDefinition[] =>
  bagList.filter((tier) => progressOf(tier, state) >= tier.totalFinish && !state.claims[tier.id]);

export const unclaimedBy =
  (progressOf: Progress): Untaken =>
  (activity, state) =>
    rewardsOf(tiersLeft(activity, state, progressOf));

/** The same where `actData.p1` counts for all tiers. */
export const unclaimed = unclaimedBy((_tier, { actData }) => actData.p1);

/**
 * Keeps the best of what is measured, such as power or what a guild has done, for as long as the activity runs: it may
 * fall, and afterwards it can't be measured any more.
 */
export function keepBest(
  { state: { actData }, isProcessing }: ActivityRun,
  measured: number,
  place: "p1" | "p2" | "p4" = "p1",
) {
  if (isProcessing && measured > actData[place]) actData[place] = measured;
  return actData[place];
}

/** Packs that were paid for, but never taken. */
export const purchases: Untaken = ({ bagList }, { purchases, claims }) =>
  bagList.flatMap(({ id, rewardList }) => {
    const untaken = (purchases[id] ?? 0) - (claims[id] ?? 0);
    return untaken > 0 ? rewardList.map(({ tempId, count }) => ({ tid: tempId, count: count * untaken })) : [];
  });

/** For free gifts, and for whatever is handed over at once. */
export const nothing: Untaken = () => [];

/** Draws so many of the entries, each of them once. */
export function drawFrom<Entry>(
  world: World,
  entries: readonly Entry[],
  draws: number,
  weightOf: (entry: Entry) => number = () => 1,
): Entry[] {
  const left = [...entries];
  return sequence(clamp(draws, 0, entries.length)).flatMap(() => {
    const entry = found(world.pickByWeight(left, weightOf), "nothing is left");
    left.splice(left.indexOf(entry), 1);
    return [entry];
  });
}

/**
 * For draws that were paid for and never made, where each prize is won once. Chance decides as it would have then, or else
 * it would pay to wait for the mail.
 */
export const undrawn = (
  { world }: Player,
  prizes: readonly TierDefinition[],
  { claims }: RunState,
  drawsLeft: number,
  weightOf?: (prize: TierDefinition) => number,
): GoodsAmount[] =>
  rewardsOf(
    drawFrom(
      world,
      prizes.filter(({ id }) => !claims[id]),
      drawsLeft,
      weightOf,
    ),
  );

/** A mere list or announcement: its tiers only tell something, such as what the places of a race earn. */
export const notice: ActivityKind = { progress: () => 0, untaken: nothing };
