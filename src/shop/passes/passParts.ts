import { App } from "@/core/App";
import { isClaimable } from "@/guide/task/TaskRecord";

/** The parts of the page of a pass that has tasks. */
export const PassPart = { Track: 1, Tasks: 2 } as const;

export const hasPassTask = (taskType: number): boolean =>
  Object.values(App.task.getTasksByType(taskType)).some(isClaimable);
