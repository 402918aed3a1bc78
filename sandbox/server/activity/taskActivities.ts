/*
 * Turns the events of other features into counts for the activities that reward them. Each
 * listener works out how often the deed was done and hands that to `countActivity`, and tiers that
 * were reached but not claimed are paid out by `unclaimed` from `actData.p1`. Strengthening alone
 * has its own progress, as a player may run out of things to strengthen before he reaches a goal.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { LuckType } from "@/draw/shared/protocol";
import { LotteryKind, sourceOf } from "@/draw/universe/protocol";
import { TaskType } from "@/guide/task/protocol";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { drawn } from "../draw/shared/draws";
import { offeringsRefined } from "../fairy/explore/landGod";
import { taskClaimed } from "../guide/tasks/taskBook";
import { goodsComposed } from "../items/composing";
import { isFullyStrengthened, partStrengthened } from "../items/forging";
import { materialsRefined } from "../items/refining";
import { equipmentSmelted } from "../items/smelting";
import { monstersSlain } from "../world/hangup";
import type { ActivityKind } from "./ActivityKind";
import { countActivity } from "./activities";
import { keepBest, unclaimed } from "./unclaimed";

const { StrengthenTasks, SmeltTasks, SlayTasks, BossTasks, DiligenceTasks } = ActivityType;
const { OfferingTasks, ComposeTasks, RefiningTasks } = ActivityType;
const { DrawTasks, SummonTasks, SuitDrawTasks, CompanionDrawTasks } = ActivityType;

/** The activities that a draw counts for. */
const DRAWS: Readonly<Record<number, readonly number[]>> = {
  [sourceOf(LotteryKind.Universe)]: [DrawTasks],
  [sourceOf(LotteryKind.GodSuit)]: [SuitDrawTasks],
  [LuckType.Gold]: [SummonTasks, CompanionDrawTasks],
};
/**
 * These need no more than a rule for unclaimed tiers. The types in `DRAWS` get the same kind when
 * both are joined below.
 */
const COUNTED = [SmeltTasks, SlayTasks, BossTasks, DiligenceTasks, OfferingTasks, ComposeTasks, RefiningTasks];

/** Whoever has nothing left to strengthen has done his part. */
const strengthening: ActivityKind = {
  // With 20 counted and a goal of 50, a fully strengthened player is raised to 50 here. The value
  // is written to `p1`, not just returned, so `unclaimed` finds the goal reached too. Once the
  // activity no longer runs, `keepBest` leaves `p1` as it is.
  progress: (run, { totalFinish }) =>
    isFullyStrengthened(run.player) ? keepBest(run, totalFinish) : run.state.actData.p1,
  untaken: unclaimed,
};

/**
 * Builds a listener for events that carry the number of deeds themselves. The others below take a
 * length or a fixed 1.
 */
const count = (type: number) => (player: Player, deeds: number) => countActivity(player, type, deeds);

/** Activities that ask for one deed, done often. */
export default defineServerFeature({
  activityKinds: {
    [StrengthenTasks]: strengthening,
    ...Object.fromEntries([...COUNTED, ...Object.values(DRAWS).flat()].map((type) => [type, { untaken: unclaimed }])),
  },
  listeners: [
    when(partStrengthened, (player) => countActivity(player, StrengthenTasks, 1)),
    when(equipmentSmelted, count(SmeltTasks)),
    when(monstersSlain, count(SlayTasks)),
    when(bossesBeaten, count(BossTasks)),
    when(taskClaimed, (player, { tt }) => {
      if (tt === TaskType.Day) countActivity(player, DiligenceTasks, 1);
    }),
    when(offeringsRefined, (player, { length }) => countActivity(player, OfferingTasks, length)),
    when(goodsComposed, (player, _recipe, times) => countActivity(player, ComposeTasks, times)),
    when(materialsRefined, (player, { length }) => countActivity(player, RefiningTasks, length)),
    when(drawn, (player, source, { length }) => {
      // One draw event may count for several activities: ten prizes from `LuckType.Gold` add 10 to
      // both of its types. A source that isn't in `DRAWS` counts for none.
      for (const type of DRAWS[source] ?? []) countActivity(player, type, length);
    }),
  ],
});
