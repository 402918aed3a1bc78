/*
 * Runs the holiday draw, where payments reach goals and a goal reached is worth one draw. Draws
 * left aren't stored: they are the goals reached by `p3` less the prizes already claimed. A grand
 * box stands among the same tiers, so prizes and box are separated before anything is counted or
 * drawn. The holiday's tasks are set up here as well, tied to the activity of its stages.
 */
import { defineServerFeature, when } from "@sandbox/server/runtime";
import { drawGoals, GRAND_BOX } from "@/activity/holiday/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityTemplate, TierDefinition } from "@/activity/model/protocol";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import type { RunState } from "./ActivityRun";
import { countActivity } from "./activities";
import { tasksFor } from "./deeds";
import { drawIn, winOneOf } from "./prizes";
import { rewardsOf, tiersLeft, undrawn } from "./unclaimed";

const isBox = ({ conditionList: [condition] }: TierDefinition) => condition?.p6 === GRAND_BOX;
const prizesIn = <T extends TierDefinition>(tiers: readonly T[]): T[] => tiers.filter((tier) => !isBox(tier));
/**
 * Counts prizes with a claim, which equals the draws made, as a prize is won just once. The box is
 * left out, or claiming it would use up a draw.
 */
const wonIn = ({ bagList }: ActivityTemplate, { claims }: RunState) =>
  prizesIn(bagList).filter(({ id }) => claims[id]).length;

/** Every goal reached is one draw; what has been paid stands in `p3`. */
const drawsLeft = (activity: ActivityTemplate, state: RunState): number =>
  drawGoals(activity.p4 ?? "").filter((goal) => goal <= state.actData.p3).length - wonIn(activity, state);

/** Each prize is won once, and then the box is the player's. */
const holidayDraw: ActivityKind = {
  progress: ({ activity, state }, tier) => (isBox(tier) ? wonIn(activity, state) : 0),
  receive(run, tier) {
    // The box is claimed outright. A request for a prize doesn't get that very prize: one is drawn
    // from among them.
    if (isBox(tier)) run.claim(tier);
    else drawIn(run, drawsLeft(run.activity, run.state), () => winOneOf(run, prizesIn(run.tiers)));
  },
  // The draws left go into a copy, so the stored `p1` isn't touched.
  report: ({ activity, state }) => ({ actData: { ...state.actData, p1: drawsLeft(activity, state) } }),
  untaken(activity, state, player) {
    const left = drawsLeft(activity, state);
    // Draws not made count as won: 7 prizes and 2 draws left make 9, so a box that asks for 9 is
    // due along with those prizes.
    const won = wonIn(activity, state) + left;
    const boxes = tiersLeft(activity, state, (tier) => (isBox(tier) ? won : 0));
    return [...undrawn(player, prizesIn(activity.bagList), state, left), ...rewardsOf(boxes)];
  },
};

export default defineServerFeature({
  activityKinds: {
    [ActivityType.HolidayDraw]: holidayDraw,
    [ActivityType.HolidayTasks]: tasksFor(ActivityType.HolidayStages),
  },
  listeners: [when(charged, (player, yuan) => countActivity(player, ActivityType.HolidayDraw, yuan, "p3"))],
});
