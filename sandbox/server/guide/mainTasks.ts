import { arg, defineServerFeature, gmCommand, Order, type Player, when } from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { clamp } from "@/engine/math";
import { TaskCondition, TaskType } from "@/guide/task/protocol";
import { chapterOfMainBoss, mainBossId } from "@/guide/task/rules";
import { chapterChanged, profileOf } from "../core/player/profile";
import { heldTasks, skipToTask } from "./tasks/taskBook";

/** The main task keeps step with a chapter that was reached in some other way than through its boss task. */
function followChapter(player: Player, chapter: number): void {
  const [task] = heldTasks(player, TaskType.Main);
  const awaitsClaim = task?.type === TaskCondition.MainBoss && task.tar === mainBossId(chapter - 1);
  if (!awaitsClaim) skipToTask(player, TaskType.Main, (row) => row.chapter === chapter);
}

function skipToBoss(player: Player): void {
  const bossId = mainBossId(profileOf(player).chapter);
  skipToTask(player, TaskType.Main, ({ type, tar }) => type === TaskCondition.MainBoss && tar === bossId);
}

/** Of the chapters from that of `tar2`, or else only that of `tar`. */
function bossesBeaten(player: Player, { tar = 0, tar2 = tar }: TaskTemp): number {
  const [first, last] = [chapterOfMainBoss(tar2), chapterOfMainBoss(tar)];
  return clamp(profileOf(player).chapter - first, 0, last - first + 1);
}

export default defineServerFeature({
  order: Order.Late,
  taskLists: { [TaskType.Main]: { inTurn: true, reason: GoodsReason.Drop } },
  taskProgress: {
    [TaskCondition.MainBoss]: bossesBeaten,
    [TaskCondition.Paired]: bossesBeaten,
  },
  listeners: [when(chapterChanged, followChapter)],
  gm: {
    task: gmCommand("跳到主线任务 <任务id>", [arg.count], (player, id) => {
      skipToTask(player, TaskType.Main, ({ tid }) => tid === id);
    }),
    bosstask: gmCommand("跳到本关首领任务", [], skipToBoss),
  },
  // A visitor can call a boss at once.
  seedVeteran: skipToBoss,
});
