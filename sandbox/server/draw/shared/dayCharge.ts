import type { ActivityKind } from "@sandbox/server/activity/ActivityKind";
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { sendActivityChanges } from "@sandbox/server/activity/activities";
import { unclaimedBy } from "@sandbox/server/activity/unclaimed";
import { when } from "@sandbox/server/runtime";
import { charged } from "@sandbox/server/shop/payments";

/** Tiers that ask for an amount paid today, which the activity's `p3` counts. */
export const dayCharge: ActivityKind = {
  progress: ({ state }, { condition }) => Number(state.actData.p3 >= condition.p1),
  untaken: unclaimedBy(({ conditionList: [condition] }, { actData }) => Number(actData.p3 >= (condition?.p1 ?? 0))),
};

export const countDayCharge = (type: number) =>
  when(charged, (player, yuan) => {
    for (const run of ActivityRun.ofType(player, type)) {
      if (run.isProcessing) run.state.actData.p3 += yuan;
    }
    player.beforeCommit(sendActivityChanges);
  });
