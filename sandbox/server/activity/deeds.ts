/*
 * Tallies what players do and measures tiers against it. Payments, claimed tasks, beaten bosses,
 * refined materials and draws are added to `actData.p5.deeds` of the running task activities, each
 * of which keeps its own tally. `deedsDone` reads it for a run in progress, and `deedsIn` for what
 * was left untaken. Login days aren't tallied here, but come from the state. `tasksFor` builds on
 * the same tiers and passes their points on to a second activity.
 */
import { dayOf, defineServerFeature, type Player, SECOND, when } from "@sandbox/server/runtime";
import { Deed } from "@/activity/deeds/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { TierDefinition } from "@/activity/model/protocol";
import { sumOf } from "@/core/utils/lists";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { drawn } from "../draw/shared/draws";
import { taskClaimed } from "../guide/tasks/taskBook";
import { materialsRefined } from "../items/refining";
import { charged } from "../shop/payments";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun, type RunState, type Tier } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { tiersLeft, unclaimedBy } from "./unclaimed";

/**
 * `countDeed` writes to these types alone; a type that uses `deedTasks` but is missing here gets
 * no deeds from it.
 */
const TASK_ACTIVITIES: readonly number[] = [
  ActivityType.HolidayTasks,
  ActivityType.Carnival,
  ActivityType.ThemeTreasure,
  ActivityType.TreasureTasks1,
  ActivityType.TreasureTasks2,
  ActivityType.TreasureTasks3,
  ActivityType.MascotTasks,
];

/**
 * Counts calendar days, with the day of the start as 1: begun at 23:00, the activity is in its day
 * 2 two hours later. `startTime` is in seconds, hence the factor.
 */
const todayIn = ({ activity, player }: ActivityRun) => dayOf(player.now) - dayOf(activity.startTime * SECOND) + 1;

/**
 * Neither the tally nor an entry in it exists before the first deed of its sort, so both may be
 * missing and then mean 0.
 */
const countOfDeed = ({ loginDays, actData }: RunState, deed = 0): number =>
  deed === Deed.Login ? loginDays : (actData.p5.deeds?.[deed] ?? 0);

/** How far the player is with a tier that asks for deeds. It stands still until the tier's day. */
export function deedsDone(run: ActivityRun, { condition: { p3: day, p6: deed } }: Tier): number {
  // Deeds from before the tier's day aren't lost. With 5 done by day 2, a tier for day 3 shows 0
  // until then and starts its day at 5.
  return todayIn(run) < day ? 0 : countOfDeed(run.state, deed);
}

/**
 * Works from the definition and the state without a run, so the tier's day plays no part.
 */
export const deedsIn = ({ conditionList: [condition] }: TierDefinition, state: RunState) =>
  countOfDeed(state, condition?.p6);

/** Tiers that ask for deeds. */
export const deedTasks: ActivityKind = { progress: deedsDone, untaken: unclaimedBy(deedsIn) };

/** Each brings its `p4` to another activity, which ends with them. */
export const tasksFor = (scored: number): ActivityKind => ({
  ...deedTasks,
  receive(run, tier, { count }) {
    // Points follow only once the claim has gone through. Two claims of a tier with a `p4` of 20
    // add 40.
    run.claim(tier, count);
    // On the day of grace the other one no longer runs, yet its last stages are still to be had.
    for (const { state } of ActivityRun.ofType(run.player, scored)) state.actData.p1 += tier.condition.p4 * count;
    run.player.beforeCommit(sendActivityChanges);
  },
  // The points that unclaimed tiers would have brought: two left with a `p4` of 10 and 20 make 30
  // for the scored activity.
  untakenScore: (activity, state) => ({
    type: scored,
    points: sumOf(tiersLeft(activity, state, deedsIn), ({ conditionList: [condition] }) => condition?.p4 ?? 0),
  }),
});

function countDeed(player: Player, deed: Deed, amount: number): void {
  for (const { activity, isProcessing, state } of ActivityRun.all(player)) {
    if (!isProcessing || !TASK_ACTIVITIES.includes(activity.type)) continue;
    // The tally is created with the first deed, and the lines below rely on it being there.
    state.actData.p5.deeds ??= {};
    const { deeds } = state.actData.p5;
    deeds[deed] = (deeds[deed] ?? 0) + amount;
  }
  player.beforeCommit(sendActivityChanges);
}

export default defineServerFeature({
  listeners: [
    when(charged, (player, yuan) => countDeed(player, Deed.Charge, yuan)),
    when(taskClaimed, (player) => countDeed(player, Deed.Task, 1)),
    when(bossesBeaten, (player, count) => countDeed(player, Deed.Boss, count)),
    when(materialsRefined, (player, materials) => countDeed(player, Deed.Refine, materials.length)),
    when(drawn, (player, _type, prizes) => countDeed(player, Deed.Draw, prizes.length)),
  ],
});
