import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { CARNIVAL_POINT } from "@/activity/carnival/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { GoodsReason } from "@/core/goods/protocol";
import { charge, countOf } from "../core/goods/inventory";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { deedsDone } from "./deeds";
import { nothing } from "./unclaimed";

/** A tier with a day (`p5`) is a task of it; the others lie on the track and ask for points. */
const carnival: ActivityKind = {
  progress: (run, tier) => (tier.condition.p5 ? deedsDone(run, tier) : countOf(run.player, CARNIVAL_POINT)),
  untaken: nothing,
};

/** The next carnival starts without the points of the last. */
function clearPoints(player: Player): void {
  const left = countOf(player, CARNIVAL_POINT);
  const isOn = ActivityRun.all(player).some(({ activity }) => activity.type === ActivityType.Carnival);
  if (left > 0 && !isOn) charge(player, [{ tid: CARNIVAL_POINT, count: left }], GoodsReason.Use);
}

export default defineServerFeature({
  activityKinds: { [ActivityType.Carnival]: carnival },
  onLogin: clearPoints,
  onNewDay: clearPoints,
});
