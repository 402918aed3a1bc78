import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { TaskMsgProxy } from "@/guide/task/TaskMsgProxy";
import { isComplete, type TaskRecord } from "@/guide/task/TaskRecord";
import { challengeProgress } from "./rules";

/** The boss that the main task lets the player challenge now. */
export function waitingBoss(): number | undefined {
  const tem = App.task.taskVo?.tem;
  return tem && challengeProgress(tem).rest === 0 ? tem.tar : undefined;
}

/** The main task if its boss has fallen, but the play time or a full bag has kept it from being claimed. */
export function unclaimedTask(): TaskRecord | undefined {
  const task = App.task.taskVo;
  return task && isComplete(task) ? task : undefined;
}

/**
 * Goes back to the map and calls that boss, unless the bag has no room for its spoils. A boss that has fallen does not come
 * again: its task is claimed instead, which also says what stands in the way.
 */
export function challengeBoss(): void {
  const bossId = waitingBoss();
  if (!bossId || App.player.isEquipBagFull(true)) return;
  const unclaimed = unclaimedTask();
  if (unclaimed) {
    TaskMsgProxy.claim(unclaimed);
    return;
  }
  SwitchHelps.callMainBoss(bossId);
  App.ui.closeAll();
}
