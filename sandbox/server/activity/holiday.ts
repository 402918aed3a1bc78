import { defineServerFeature, when } from "@sandbox/server/runtime";
import { drawGoals, GRAND_BOX } from "@/activity/holiday/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { isClaimedOut } from "@/activity/model/rules";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, type Tier } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { tasksFor } from "./deeds";
import { drawIn, winOneOf } from "./prizes";

const isBox = ({ condition }: Tier) => condition.p6 === GRAND_BOX;
const prizesOf = ({ tiers }: ActivityRun) => tiers.filter((tier) => !isBox(tier));
const wonIn = (run: ActivityRun) => prizesOf(run).filter(isClaimedOut).length;

/** Every goal reached is one draw; what has been paid stands in `p3`. */
function drawsLeft(run: ActivityRun): number {
  const { activity, state } = run;
  return drawGoals(activity.p4 ?? "").filter((goal) => goal <= state.actData.p3).length - wonIn(run);
}

/** Each prize is won once, and then the box is the player's. */
const holidayDraw: ActivityKind = {
  progress: (run, tier) => (isBox(tier) ? wonIn(run) : 0),
  receive(run, tier) {
    if (isBox(tier)) run.claim(tier);
    else drawIn(run, drawsLeft(run), () => winOneOf(run, prizesOf(run)));
  },
  report: (run) => ({ actData: { ...run.state.actData, p1: drawsLeft(run) } }),
};

export default defineServerFeature({
  activityKinds: {
    [ActivityType.HolidayDraw]: holidayDraw,
    [ActivityType.HolidayTasks]: tasksFor(ActivityType.HolidayStages),
  },
  listeners: [
    when(charged, (player, yuan) => {
      for (const { activity, isProcessing, state } of ActivityRun.all(player)) {
        if (activity.type === ActivityType.HolidayDraw && isProcessing) state.actData.p3 += yuan;
      }
      player.beforeCommit(sendActivityChanges);
    }),
  ],
});
