/*
 * Pays out finished tasks on request and keeps the task book in step with the player. It tells the
 * book how to read progress for level, chapter, power and owned goods, while slain monsters are
 * counted as they fall. A change of those values asks for a refresh, which sends what differs
 * before the request is committed. Two timers claim what is left just before the day and the week
 * end; both are set at login and again on a new day.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  found,
  Order,
  on,
  type Player,
  playerTimer,
  startOfDay,
  weekOf,
  when,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TaskCondition, TaskRequest } from "@/guide/task/protocol";
import { countOf, goodsGained, goodsSpent } from "../core/goods/inventory";
import { powerChanged, powerOf } from "../core/player/power";
import { chapterChanged, levelChanged, profileOf } from "../core/player/profile";
import { monstersSlain } from "../world/hangup";
import {
  canClaim,
  claimRest,
  claimTasks,
  countTask,
  daily,
  heldTasks,
  refreshTasks,
  sendAllTasks,
  weekly,
} from "./tasks/taskBook";

function complete(player: Player, tid: number): void {
  const { tt } = found(TemplateManager.getTaskById(tid), "no such task");
  // A task that the player does not hold now leaves this empty, and `claimTasks` refuses an empty
  // list as it refuses an unfinished task.
  const rows = heldTasks(player, tt).filter((row) => row.tid === tid);
  claimTasks(player, tt, rows);
}

function completeAll(player: Player, taskType: number): void {
  const rows = heldTasks(player, taskType).filter((row) => canClaim(player, row));
  claimTasks(player, taskType, rows);
}

const dayEnds = playerTimer("taskDay", (player) => claimRest(player, daily));
const weekEnds = playerTimer("taskWeek", (player) => claimRest(player, weekly));

/** Also for a player who will be gone by then. */
function awaitEnds(player: Player): void {
  const today = startOfDay(player.now);
  let sunday = today;
  // With four more days in the week, this stops four days after `today`.
  while (weekOf(sunday + DAY) === weekOf(today)) sunday += DAY;
  // The last instant still lies inside the period. A moment later `pageOf` would find a new period
  // and start an empty page.
  dayEnds.set(player, today + DAY - 1);
  weekEnds.set(player, sunday + DAY - 1);
}

export default defineServerFeature({
  // The client reads its bags when a task arrives.
  order: Order.Late,
  requests: [on(TaskRequest.complete, [arg.count], complete), on(TaskRequest.completeAll, [arg.count], completeAll)],
  taskProgress: {
    [TaskCondition.Level]: (player) => profileOf(player).grade,
    [TaskCondition.Chapter]: (player) => profileOf(player).chapter,
    [TaskCondition.Power]: powerOf,
    [TaskCondition.OwnGoods]: (player, { tar = 0 }) => countOf(player, tar),
  },
  listeners: [
    when(monstersSlain, (player, count) => countTask(player, TaskCondition.KillMonsters, count)),
    // Nearly all growth shows in one of these, so few features need to call `refreshTasks` themselves.
    when(levelChanged, refreshTasks),
    when(chapterChanged, refreshTasks),
    when(powerChanged, refreshTasks),
    when(goodsGained, refreshTasks),
    when(goodsSpent, refreshTasks),
  ],
  timers: [dayEnds, weekEnds],
  onLogin(player) {
    sendAllTasks(player);
    awaitEnds(player);
  },
  onNewDay(player) {
    refreshTasks(player);
    awaitEnds(player);
  },
});
