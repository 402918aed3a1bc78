import { defineServerFeature, when } from "@sandbox/server/runtime";
import { openFloor, pointsEarned } from "@/activity/floorExchange/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { refuseWithTip } from "../core/notices";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import type { ActivityRun } from "./ActivityRun";
import { countActivity } from "./activities";
import { nothing } from "./unclaimed";

const floorOf = ({ activity, state }: ActivityRun) => openFloor(activity, state.actData.p1);
/** What has been spent stands in `p3`. */
const pointsOf = ({ state: { actData, loginDays } }: ActivityRun) => pointsEarned(actData.p1, loginDays) - actData.p3;

const floorExchange: ActivityKind = {
  progress: (run, { condition }) => Number(condition.value <= floorOf(run) && pointsOf(run) >= condition.p3),
  receive(run, tier, { count }) {
    const { value: floor, p3: price } = tier.condition;
    if (floor > floorOf(run)) refuseWithTip("funny108");
    if (pointsOf(run) < price * count) refuseWithTip("goods_short");
    run.claim(tier, count);
    run.state.actData.p3 += price * count;
  },
  report: (run) => ({
    p2: pointsOf(run),
    actData: { ...run.state.actData, p5: { floor: floorOf(run) } },
  }),
  untaken: nothing,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.FloorExchange]: floorExchange },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.FloorExchange, yuan))],
});
