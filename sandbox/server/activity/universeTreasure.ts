/*
 * Runs a game of several prize wheels on which each prize is won once. A plain claim draws from
 * the current wheel with what the tasks have earned, and a claim with an op moves on to the next
 * wheel. Both work on the same activity state: draws left follow from `p1` and the claims, and the
 * current wheel from `p3`. Each treasure is registered next to the task activity made for it.
 */
import { defineServerFeature, ensure } from "@sandbox/server/runtime";
import { isClaimedOut } from "@/activity/model/rules";
import { TREASURES, TreasureOp, wheelOf } from "@/activity/universeTreasure/rules";
import { groupBy } from "@/core/utils/lists";
import type { ActivityKind } from "./ActivityKind";
import type { ActivityRun, RunState } from "./ActivityRun";
import { tasksFor } from "./deeds";
import { drawIn, winOneOf } from "./prizes";
import { undrawn } from "./unclaimed";

/** Wheels left behind are counted in `p3`, and what the tasks have earned in `p1`. */
const currentWheel = ({ state }: ActivityRun) => state.actData.p3 + 1;
const prizesOf = (run: ActivityRun) => run.tiers.filter((tier) => wheelOf(tier) === currentWheel(run));
/**
 * Seven earned draws and five claimed prizes leave two.
 */
const drawsLeft = ({ actData, claims }: RunState) => actData.p1 - Object.keys(claims).length;

/** Every prize of a wheel is won once; then the player may turn to the next. */
const treasure: ActivityKind = {
  progress: () => 0,
  receive(run, _tier, { extra }) {
    if (typeof extra !== "object") {
      drawIn(run, drawsLeft(run.state), () => winOneOf(run, prizesOf(run)));
      return;
    }
    // This `p3` belongs to the activity and is the number of wheels, one if it is absent. With
    // three wheels and two left behind, 3 < 3 is false and the last wheel stays.
    const hasNext = currentWheel(run) < (run.activity.p3 ?? 1);
    ensure(extra.op === TreasureOp.NextWheel && hasNext && prizesOf(run).every(isClaimedOut), "the wheel stays");
    run.state.actData.p3++;
  },
  report: (run) => ({ p1: currentWheel(run), p2: drawsLeft(run.state) }),
  untaken({ bagList }, state, player) {
    let left = drawsLeft(state);
    return Object.values(groupBy(bagList, wheelOf)).flatMap((prizes) => {
      const goods = undrawn(player, prizes, state, left);
      // Draws go to the wheels one after the other: with ten left and eight unclaimed prizes here,
      // two remain for the next group.
      left -= prizes.filter(({ id }) => !state.claims[id]).length;
      return goods;
    });
  },
};

export default defineServerFeature({
  activityKinds: Object.fromEntries(
    TREASURES.flatMap(([draw, tasks]) => [
      [draw, treasure],
      [tasks, tasksFor(draw)],
    ]),
  ),
});
