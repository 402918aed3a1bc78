import { App } from "@/core/App";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";

export const hasOpeningTask = (): boolean =>
  Object.values(App.task.getTasksByType(TaskType.WarBandOpening)).some(isClaimable);
