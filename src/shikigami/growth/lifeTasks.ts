import { App } from "@/core/App";
import { TaskType } from "@/guide/task/protocol";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import type { LifeTasks } from "./state/CardGrowthState";

export const lifeTask = (tid: number): TaskRecord | undefined => App.task.getTaskByIdAndType(tid, TaskType.Shikigami);

/** The player's tasks for the legend cards, as the server has sent them. */
export const lifeTasks: LifeTasks = {
  isComplete(tid) {
    const task = lifeTask(tid);
    return task !== undefined && task.pro >= (task.tem?.mv ?? 0);
  },
  isClaimed: (tid) => lifeTask(tid)?.fin ?? false,
};
