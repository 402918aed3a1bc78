import { App } from "@/core/App";
import type { TaskTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { TaskCondition, TaskType } from "./protocol";
import { isClaimable, type TaskRecord } from "./TaskRecord";
import { type TasksById, TaskTypeVo } from "./TaskTypeVo";
import { taskOrders } from "./taskOrder";
import { turnUpReadySlot } from "./taskSlots";

/** Conditions whose progress starts at 1, so that both it and the target show one less. A feature may add its own. */
export const conditionsFromOne = new Set<number>([TaskCondition.Chapter]);

/** The rewritten target is stored on the shared row, so the table's own is kept here. */
const firstTargets = new WeakMap<TaskTemp, number>();

/** Every task that the server has sent, by type (`App.task`). */
export class TaskManager {
  /** The current main task; nothing once the last one is done. */
  taskVo: TaskRecord | undefined;
  /** The task that the turn-up bar shows. */
  taskTurnVo: TaskRecord | undefined;

  readonly taskCompareFun = taskOrders.taskCompareFun;
  readonly taskCompareFun2 = taskOrders.taskCompareFun2;
  readonly taskCompareFun3 = taskOrders.taskCompareFun3;

  /** There is one for each type that the table has tasks of. */
  private readonly types = new Map<number, TaskTypeVo>();

  constructor() {
    for (const { tt } of TemplateManager.getRows("tasktemp")) {
      if (!this.types.has(tt)) this.types.set(tt, new TaskTypeVo(tt));
    }
  }

  updateTask(task: TaskRecord): void {
    task.tem ??= TemplateManager.getTaskById(task.tid);
    if (!task.tem) return;
    this.types.get(task.tt)?.updateTask(task);
    this.rewrite(task, task.tem);

    if (task.tt !== TaskType.Main) return;
    if (!task.fin) this.taskVo = task;
    else if (this.taskVo?.tid === task.tid) this.taskVo = undefined;
  }

  getTasksByType(taskType: number): Readonly<TasksById> {
    return this.types.get(taskType)?.taskList ?? {};
  }

  /** Those that are still to be done or claimed. */
  getOpenTasks(taskType: number): TaskRecord[] {
    return Object.values(this.getTasksByType(taskType)).filter(({ tem, fin }) => tem && !fin);
  }

  getUnfinishedTasks(): TaskRecord[] {
    return [...this.types.values()].flatMap((type) => type.unfinished);
  }

  /** Finds unlisted tasks too. */
  getTaskByIdAndType(tid: number, taskType: number): TaskRecord | undefined {
    return this.types.get(taskType)?.getTaskByTid(tid);
  }

  checkTaskRp(tid: number, taskType: number): boolean {
    const task = this.getTaskByIdAndType(tid, taskType);
    return task !== undefined && isClaimable(task);
  }

  /** Whether the main task is to defeat this boss. */
  checkMainTask(bossId: number): boolean {
    const row = this.taskVo?.tem;
    return row?.type === TaskCondition.MainBoss && row.tar === bossId;
  }

  isSpecialTaskCon(condition: number): boolean {
    return conditionsFromOne.has(condition);
  }

  private rewrite(task: TaskRecord, row: TaskTemp): void {
    if (row.type === TaskCondition.Paired && row.tar2) {
      task.tp = firstTargetOf(row);
      task.pro = task.pro >= task.tp ? 1 : 0;
      row.mv = 1;
    } else if (this.isSpecialTaskCon(row.type)) {
      task.tp = firstTargetOf(row);
      task.pro = Math.max(0, task.pro - 1);
      row.mv = task.tp - 1;
    } else if (row.type === TaskCondition.OwnGoods && row.tar) {
      task.pro = App.goods.getCountByTId(row.tar);
    }
    const isAnnounced = task.tt === TaskType.Achievement && row.p1 && turnUpReadySlot.get()?.();
    if (isAnnounced && isClaimable(task)) DispatcherManager.dispatch(GEvent.TURNUP_TASK_POP, task);
  }
}

function firstTargetOf(row: TaskTemp): number {
  const target = firstTargets.get(row) ?? row.mv;
  firstTargets.set(row, target);
  return target;
}
