import { TaskCondition } from "./protocol";
import type { TaskRecord } from "./TaskRecord";

/** By task id. Integer keys iterate in ascending order, which is what breaks ties. */
export type TasksById = Record<number, TaskRecord>;

/** The tasks of one type. */
export class TaskTypeVo {
  /** What a screen lists: of a group, the finished tasks and the unfinished one with the smallest target. */
  readonly taskList: TasksById = {};
  /** The listed, unfinished tasks that ask for goods to be held. */
  readonly costTaskGroup: TasksById = {};

  private readonly all: TasksById = {};
  private readonly groups: Record<number, TasksById> = {};

  constructor(public taskType: number) {}

  get unfinished(): TaskRecord[] {
    return Object.values(this.all).filter(({ fin }) => !fin);
  }

  getTaskByTid(tid: number): TaskRecord | undefined {
    return this.all[tid];
  }

  updateTask(task: TaskRecord): void {
    if (!task.tem || task.tt !== this.taskType) return;
    this.all[task.tid] = task;
    const { gpid } = task.tem;
    if (!gpid || task.fin) this.list(task);
    if (!gpid) return;

    const group = this.groups[gpid] ?? {};
    group[task.tid] = task;
    this.groups[gpid] = group;
    this.listNearest(Object.values(group).filter(({ fin }) => !fin));
  }

  private listNearest(unfinished: readonly TaskRecord[]): void {
    for (const { tid } of unfinished) {
      delete this.taskList[tid];
      delete this.costTaskGroup[tid];
    }
    const [nearest] = unfinished.toSorted((a, b) => (a.tem?.mv ?? 0) - (b.tem?.mv ?? 0));
    if (nearest) this.list(nearest);
  }

  private list(task: TaskRecord): void {
    this.taskList[task.tid] = task;
    if (task.tem?.type === TaskCondition.OwnGoods && !task.fin) this.costTaskGroup[task.tid] = task;
    else delete this.costTaskGroup[task.tid];
  }
}
