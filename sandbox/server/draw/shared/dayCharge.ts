/*
 * Judges an activity's tiers by the yuan kept in `p3`: `dayCharge` compares the sum with each
 * tier's `p1`, and `countDayCharge` makes the listener that adds payments to it.
 */
import type { ActivityKind } from "@sandbox/server/activity/ActivityKind";
import { countActivity } from "@sandbox/server/activity/activities";
import { unclaimedBy } from "@sandbox/server/activity/unclaimed";
import { when } from "@sandbox/server/runtime";
import { charged } from "@sandbox/server/shop/payments";

/** Tiers that ask for an amount paid today, which the activity's `p3` counts. */
export const dayCharge: ActivityKind = {
  // Gives 1 once the sum reaches the tier, otherwise 0.
  progress: ({ state }, { condition }) => Number(state.actData.p3 >= condition.p1),
  untaken: unclaimedBy(({ conditionList: [condition] }, { actData }) => Number(actData.p3 >= (condition?.p1 ?? 0))),
};

export const countDayCharge = (type: number) =>
  when(charged, (player, yuan) => countActivity(player, type, yuan, "p3"));
