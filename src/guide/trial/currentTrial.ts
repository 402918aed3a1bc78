import type { TaskRecord } from "../task/TaskRecord";
import type { TasksById } from "../task/TaskTypeVo";

/** The open task with the smallest `sort`; of equals, that with the smallest id. */
export function currentTrial(tasks: Readonly<TasksById>): TaskRecord | undefined {
  const open = Object.values(tasks).filter(({ fin, tem }) => !fin && tem);
  return open.sort((a, b) => (a.tem?.sort ?? 0) - (b.tem?.sort ?? 0))[0];
}
