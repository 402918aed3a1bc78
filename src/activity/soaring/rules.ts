import { RankType } from "@/social/ranks/RankType";
import { ActivityType } from "../model/ActivityType";
import type { ActivityData, FunnyCondVo } from "../model/protocol";

/** The growth tracks that a race may concern, which its record names in `p4`. */
export const SoaringKind = { Artifact: 1, Wings: 2, Mount: 3, Blade: 4, Talisman: 5, Enlivener: 6 } as const;

export const SOARING_SWITCH = 317;

/** The lists of the races, by activity type. */
export const SOARING_LISTS: Readonly<Record<number, RankType>> = {
  [ActivityType.SoaringRank]: RankType.SOARING_RANK,
  [ActivityType.SoaringCrossRank]: RankType.SOARING_CROSS_RANK,
};

/** What an offer for the whole server waits for: its condition's `p3`. */
export const GoalKind = { ServerScore: 10, Racers: 12, GiftsBought: 13 } as const;

/** In jade. An offer without a price is a gift. */
export const priceOf = ({ conditionList: [condition] }: { conditionList: readonly Partial<FunnyCondVo>[] }): number =>
  condition?.p2 ?? 0;

type Counters = Pick<ActivityData, "p1" | "p2">;

/** How far a goal has come; nothing without a race. */
export function goalCounter(kind: number, race: Counters | undefined, gifts: Counters | undefined): number | undefined {
  if (!race) return undefined;
  if (kind === GoalKind.GiftsBought) return gifts?.p1 ?? 0;
  return kind === GoalKind.Racers ? race.p2 : race.p1;
}
