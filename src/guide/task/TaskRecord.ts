import type { TaskTemp } from "@/core/config/rows";
import type { TaskState } from "./protocol";

/** A task as the model keeps it; the messages update it in place. */
export interface TaskRecord extends TaskState {
  tem?: TaskTemp;
  /** The target as the table gave it, where the model has rewritten that. */
  tp?: number;
}

export function isComplete({ pro, tem }: TaskRecord): boolean {
  return tem !== undefined && pro >= tem.mv;
}

export function isClaimable(task: TaskRecord): boolean {
  return !task.fin && isComplete(task);
}
