/*
 * Counts what players do for the camp's tasks and measures the tiers by it. Other modules report
 * deeds through countChaosTask, which keeps them by task number in `p5.counts`; progress and the
 * unclaimed rewards both read them through deedsOf, so they agree.
 */
import type { Player } from "@sandbox/server/runtime";
import { ChaosTask } from "@/activity/chaosCamp/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { TierDefinition } from "@/activity/model/protocol";
import type { ActivityKind } from "../ActivityKind";
import { ActivityRun, type RunState } from "../ActivityRun";
import { sendActivityChanges } from "../activities";
import { unclaimedBy } from "../unclaimed";

/** @param task A `ChaosTask`. */
export function countChaosTask(player: Player, task: number, amount: number): void {
  const run = ActivityRun.running(player, ActivityType.ChaosTasks);
  // Deeds outside the running activity are dropped without a refusal, so callers need not check.
  if (!run) return;
  const { p5 } = run.state.actData;
  p5.counts = { ...p5.counts, [task]: (p5.counts?.[task] ?? 0) + amount };
  player.beforeCommit(sendActivityChanges);
}

const deedsOf = ({ loginDays, actData }: RunState, { conditionList: [condition] }: TierDefinition): number => {
  const task = condition?.p3 ?? 0;
  // Login days are counted by the activity itself and never pass through `counts`.
  return task === ChaosTask.Login ? loginDays : (actData.p5.counts?.[task] ?? 0);
};

export const chaosTasks: ActivityKind = {
  progress: ({ state }, tier) => deedsOf(state, tier),
  untaken: unclaimedBy((tier, state) => deedsOf(state, tier)),
};
