import type { GiftPackTemp } from "@/core/config/rows";

/** A target with what it gives for nothing, and what it lets the player buy. */
export interface FeedbackStep {
  free: GiftPackTemp;
  paid: GiftPackTemp;
}

const byOrder = (a: GiftPackTemp, b: GiftPackTemp): number => (a.p3 ?? 0) - (b.p3 ?? 0);

/** Pairs the free packs of a track with those that have a price. A pack without a partner is left out. */
export function feedbackSteps(packs: readonly GiftPackTemp[]): FeedbackStep[] {
  const paid = packs.filter(({ price }) => price).sort(byOrder);
  const free = packs.filter(({ price }) => !price).sort(byOrder);
  return free.flatMap((pack, index) => {
    const partner = paid[index];
    return partner ? { free: pack, paid: partner } : [];
  });
}

/** Tracks that measure a condition name it in `type1`, what it is about in `value1`, and their targets in `p2`. */
export const measuredIn = ({ type1 = 0, value1 }: GiftPackTemp): [type: number, subject?: number] => [
  type1,
  value1 || undefined,
];
export const targetOf = ({ p2 = 0 }: GiftPackTemp): number => p2;
