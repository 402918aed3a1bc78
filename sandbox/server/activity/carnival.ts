import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { CARNIVAL_POINT } from "@/activity/carnival/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { TierDefinition } from "@/activity/model/protocol";
import { type GoodsAmount, totalCount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { charge, countOf } from "../core/goods/inventory";
import type { ActivityKind } from "./ActivityKind";
import { deedsDone, deedsIn } from "./deeds";
import { rewardsOf, tiersLeft } from "./unclaimed";

/** A tier with a day (`p5`) is a task of it; the others lie on the track and ask for points. */
const isTask = ({ conditionList: [condition] }: TierDefinition) => Boolean(condition?.p5);
const isPoint = ({ tid }: GoodsAmount) => tid === CARNIVAL_POINT;

const carnival: ActivityKind = {
  progress: (run, tier) => (isTask(tier) ? deedsDone(run, tier) : countOf(run.player, CARNIVAL_POINT)),
  /** The points would count in the next carnival. In their place comes what they reach. */
  untaken(activity, state, player) {
    clearPoints(player);
    const done = activity.bagList.filter((tier) => isTask(tier) && deedsIn(tier, state) >= tier.totalFinish);
    const points = totalCount(rewardsOf(done).filter(isPoint));
    const left = tiersLeft(activity, state, (tier) => (isTask(tier) ? deedsIn(tier, state) : points));
    return rewardsOf(left).filter((reward) => !isPoint(reward));
  },
};

function clearPoints(player: Player): void {
  const left = countOf(player, CARNIVAL_POINT);
  if (left > 0) charge(player, [{ tid: CARNIVAL_POINT, count: left }], GoodsReason.Use);
}

export default defineServerFeature({ activityKinds: { [ActivityType.Carnival]: carnival } });
