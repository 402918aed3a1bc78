/*
 * Fills the page with the activity track and one merged list of day and week tasks. The boxes are
 * built once in initView and then refresh themselves, while updateView rewrites the heading and
 * the list on each of the DAY_TASK_EVENTS. Claiming a task or a box thus needs no direct call back
 * to this page.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TaskType } from "../../task/protocol";
import type { TaskRecord } from "../../task/TaskRecord";
import { taskEntry } from "../../task/taskEntry";
import { DAY_TASK_EVENTS } from "../redPoints";
import { activenessOf } from "../rules";
import { TaskEveryDayBoxItem } from "./TaskEveryDayBoxItem";
import { taskEveryDaySkin } from "./TaskEveryDayFrame.skin";

/** The tasks of the day and of the week, under the boxes that their activity fills. */
export class TaskEveryDayFrame extends BaseUI<PartsOf<typeof taskEveryDaySkin>> {
  constructor() {
    super("TaskEveryDayFrame", taskEveryDaySkin);
  }

  protected override initView(): void {
    const targets = StaticData.DAILT_ACVALUE_LIST;
    for (const [index, curTarget] of targets.entries()) {
      const box = this.parts.boxList.addChild(new TaskEveryDayBoxItem());
      // Each segment begins where the one before it ends, so the targets 30 and 60 give 0 to 30
      // and 30 to 60. This relies on the list being ascending.
      box.data = { lastTarget: targets[index - 1] ?? 0, curTarget };
    }
  }

  protected override initEvent(): void {
    this.refreshOn(DAY_TASK_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
    // Sent from here and not from updateView, so that a mere refresh doesn't count as the player
    // coming to look.
    DispatcherManager.dispatch(GEvent.DAY_TASKS_SHOWN);
  }

  private updateView(): void {
    // flatMap builds a new array, so the sort below leaves the stored tasks in their own order.
    const tasks = [TaskType.Day, TaskType.Week].flatMap((type) => Object.values(App.task.getTasksByType(type)));
    this.parts.activeLab.text = Language.getString("daily_activeness", App.playerVo.acvalue);
    this.parts.taskList.entries = tasks.sort(App.task.taskCompareFun3).map((task) => taskEntry(task, titleOf(task)));
  }
}

/**
 * A task without its template keeps its place in the list with an empty title. Just the day title
 * takes the activity that the task adds, since the week title has no place for it.
 */
function titleOf({ tem }: TaskRecord): string {
  if (!tem) return "";
  if (tem.tt === TaskType.Week) return Language.getString("daily_week_title", tem.de ?? "");
  return Language.getString("daily_task_title", tem.de ?? "", activenessOf(tem));
}
