import { ConditionType } from "@/core/conditions/ConditionType";
import { asNumberRows } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type FunnyCondVo, TierStatus } from "./protocol";

/** Activities number their conditions apart from the rest of the game. */
export const CondKind = {
  SuperVip: 1,
  ServerDay: 2,
  Chapter: 3,
  Level: 4,
  Realm: 5,
  Rebirth: 6,
  ActivityOver: 8,
  Power: 9,
  Extra: 14,
  DarkShadow: 15,
  Charge: 16,
  GodsPlane: 17,
  Starred: 18,
  DarkShadow2: 19,
  Unveiled: 20,
} as const;

/** The condition types that features above the core register. */
export const FeatureCondition = { DarkShadow: 89, StarGrade: 113, GodsPlane: 135 } as const;

/** What a condition is judged by; the client has one judge, the server one for each player. */
export interface CondJudge {
  reached(conditionType: number, value: number): boolean;
  /** Also true when there is no such activity. */
  isClaimedOut(activityId: number): boolean;
}

export type CondTest = (judge: CondJudge, threshold: number, extra: number) => boolean;

export const atLeast =
  (conditionType: number): CondTest =>
  (judge, threshold) =>
    judge.reached(conditionType, threshold);

export const activated =
  (conditionType: number): CondTest =>
  (judge) =>
    judge.reached(conditionType, 1);

/** By kind. A kind that a table lacks is always reached. */
export type CondTests = Readonly<Record<number, CondTest>>;

/** The kinds that decide whether a tier is shown. */
export const SHOW_TESTS: CondTests = {
  [CondKind.SuperVip]: atLeast(ConditionType.SuperVip),
  [CondKind.ServerDay]: atLeast(ConditionType.ServerDay),
  [CondKind.Chapter]: atLeast(ConditionType.Chapter),
  [CondKind.Level]: atLeast(ConditionType.Level),
  [CondKind.Realm]: atLeast(ConditionType.Realm),
  [CondKind.Rebirth]: atLeast(ConditionType.Rebirth),
  [CondKind.Power]: atLeast(ConditionType.Power),
};

/** The kinds that may stand in a tier's `p8`. */
export const EXTRA_TESTS: CondTests = {
  ...SHOW_TESTS,
  [CondKind.ActivityOver]: (judge, activityId) => judge.isClaimedOut(activityId),
  [CondKind.Extra]: (_judge, threshold, extra) => extra >= threshold,
  [CondKind.DarkShadow]: activated(FeatureCondition.DarkShadow),
};

export interface ActivityCondition {
  kind: number;
  threshold: number;
}

/** The first condition of a text that is not met. */
export function firstUnmet(conditions: string, judge: CondJudge, extra = 0): ActivityCondition | undefined {
  return asNumberRows(conditions)
    .map(([kind = 0, threshold = 0]) => ({ kind, threshold }))
    .find(({ kind, threshold }) => EXTRA_TESTS[kind]?.(judge, threshold, extra) === false);
}

export function isClaimedOut(tier: { haveGet: number; totalGet: number }): boolean {
  return tier.haveGet >= tier.totalGet;
}

export function tierStatus(tier: { haveGet: number; totalGet: number }, reached: boolean): TierStatus {
  if (isClaimedOut(tier)) return TierStatus.Claimed;
  return reached ? TierStatus.Claimable : TierStatus.Unmet;
}

/** How many whole sets of the goods a player holds; none of an empty list. */
export function setsHeld(goods: readonly GoodsAmount[], countOf: (tid: number) => number): number {
  let sets: number | undefined;
  for (const { tid, count } of goods) {
    sets = Math.min(sets ?? Number.MAX_SAFE_INTEGER, Math.floor(countOf(tid) / Math.max(count, 1)));
    if (sets === 0) break;
  }
  return sets ?? 0;
}

/** Whether a second of the day lies in the window of a login-window gift. */
export function isInWindow({ p1, p2 }: FunnyCondVo, secondOfDay: number): boolean {
  return secondOfDay >= p1 && secondOfDay <= p2;
}
