/*
 * Turns claimed combined tasks into score, and lets that score buy boxes and move two rankings.
 * Spending goods on upgrades or decomposing them advances the tasks; once a task is claimed, its
 * `p2` goes to the tasks' activity, the player's ranking and the guild's ranking. The boxes draw
 * on the same activity's `actData`, where repeat purchases are counted too. Which tasks are on
 * offer depends on the day of the running round. The exported feature ties these parts to the
 * shared activities, rankings and task lists.
 */
import { defineServerFeature, ensure, type Player, when } from "@sandbox/server/runtime";
import { COMBINED_SWITCH, CombinedTask, spareScore } from "@/activity/combined/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { isClaimedOut } from "@/activity/model/rules";
import type { TaskTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { DAY_SECONDS } from "@/core/time/units";
import { sequence } from "@/core/utils/lists";
import { TaskType } from "@/guide/task/protocol";
import { RankType } from "@/social/ranks/RankType";
import { give, goodsSpent } from "../core/goods/inventory";
import { isOpen } from "../core/switches";
import { countTask, daily, refreshTasks, taskClaimed } from "../guide/tasks/taskBook";
import { goodsDecomposed } from "../items/composing";
import { addRankScore } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { countActivity } from "./activities";
import { followGuild, guildGoals, guildRaceBoard, type Race, raceBoard } from "./raceBoards";
import { roundOf } from "./schedule";
import { notice, rewardsOf, unclaimed, unclaimedBy } from "./unclaimed";

/**
 * Spread into both races, so a change here moves the personal and the guild ranking alike.
 */
const SCORES = { keenest: 600, step: 10 };
const race: Race = { list: RankType.COMB_FUNNY_PER_RANK, activity: ActivityType.CombinedRank, ...SCORES };
const guildRace: Race = { list: RankType.COMB_FUNNY_FAM_RANK, activity: ActivityType.CombinedGuildRank, ...SCORES };

/** The day of the tasks' present round, from 1; 0 without one. */
function dayOfTasks({ world, second }: Player): number {
  const row = TemplateManager.getRows("funnytemp").find(({ type }) => type === ActivityType.CombinedTasks);
  const round = row && roundOf(world, row);
  // From `showEnd` on there is no day any more, even though the round may still be found.
  if (!round?.isExist || second >= round.showEnd) return 0;
  // Whole spans of a day since the start, plus one: a second before the first full day is over it
  // is still day 1, and at exactly one day it becomes day 2.
  return Math.floor((second - round.startTime) / DAY_SECONDS) + 1;
}

function scoreTask(player: Player, { tt, p2 = 0 }: TaskTemp): void {
  // Tasks of other lists are announced through the same event and must not score here.
  if (tt !== TaskType.Combined) return;
  countActivity(player, ActivityType.CombinedTasks, p2);
  addRankScore(player, race.list, p2);
  addRankScore(player, guildRace.list, p2);
  followGuild(player, ActivityType.CombinedGuildTasks);
}

/** Once every box is taken, the last one can be bought again with the score that is left. */
const scoreBoxes: ActivityKind = {
  receive(run, tier) {
    const { player, activity, state } = run;
    if (!isClaimedOut(tier)) {
      run.claim(tier);
      return;
    }
    const { bagList, p3: price = 0 } = activity;
    // A price of 0 rules the purchase out, as it would otherwise be free without end. One box that
    // can still be claimed blocks it too.
    const canBuy = price > 0 && run.tiers.every(isClaimedOut) && spareScore(activity, state.actData) >= price;
    ensure(canBuy && tier.id === bagList.at(-1)?.id, "no score to spare");
    // Records the purchase in the very data that `spareScore` is worked out from.
    state.actData.p3++;
    give(
      player,
      tier.rewardList.map(({ tempId, count }) => ({ tid: tempId, count })),
      GoodsReason.Reward,
    );
  },
  untaken(activity, state, player) {
    const { bagList, p3: price = 0 } = activity;
    // With 250 to spare and a price of 100 this gives 2, so the last box is owed twice more.
    // Without a price nothing is divided.
    const again = price > 0 ? Math.floor(spareScore(activity, state.actData) / price) : 0;
    const lastAgain = sequence(again).flatMap(() => bagList.slice(-1));
    return [...unclaimed(activity, state, player), ...rewardsOf(lastAgain)];
  },
};

const dailySign: ActivityKind = {
  progress: ({ state }) => state.loginDays,
  // Puts the login days in place of `p1` in a copy, so the stored `actData` stays as it is.
  report: ({ state }) => ({ actData: { ...state.actData, p1: state.loginDays } }),
  untaken: unclaimedBy((_tier, { loginDays }) => loginDays),
};

export default defineServerFeature({
  activityKinds: {
    [ActivityType.CombinedTasks]: scoreBoxes,
    [ActivityType.CombinedSign]: dailySign,
    [ActivityType.CombinedGuildTasks]: guildGoals(guildRace),
    [race.activity]: notice,
    [guildRace.activity]: notice,
  },
  rankBoards: { [race.list]: raceBoard(race), [guildRace.list]: guildRaceBoard(guildRace) },
  taskLists: {
    [TaskType.Combined]: {
      period: daily,
      isOn: (player) => isOpen(player, COMBINED_SWITCH),
      // A task is offered on the one day that its `p1` names, and not on the days after it.
      offers: (player, { p1 }) => p1 === dayOfTasks(player),
    },
  },
  onNewDay: refreshTasks,
  listeners: [
    when(taskClaimed, scoreTask),
    when(goodsSpent, (player, goods, reason) => {
      // Goods spent for another reason, such as a purchase, don't advance these tasks.
      if (reason !== GoodsReason.Upgrade) return;
      for (const { tid, count } of goods) countTask(player, CombinedTask.UseGoods, count, tid);
    }),
    // What a complete track leaves over has no other use.
    when(goodsDecomposed, (player, { nmat }, times) => countTask(player, CombinedTask.UseGoods, times, nmat)),
  ],
});
