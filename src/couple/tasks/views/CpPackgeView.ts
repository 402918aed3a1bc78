import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import type { TaskRecord } from "@/guide/task/TaskRecord";
import { taskEntry } from "@/guide/task/taskEntry";
import { ClaimRow } from "@/widgets/kit/ClaimRow";
import { listWithHowTo } from "@/widgets/kit/howTo";
import { page, spacing } from "@/widgets/theme";

const packgeSkin = skin("CpPackgeView", () => {
  const taskList = list({ renderer: ClaimRow, gap: spacing.sm });
  return { root: page(listWithHowTo(taskList, "couple")), parts: { taskList } };
});

/** News of the task itself may come later than the line, so it shows as done at once. */
function withChat(task: TaskRecord): TaskRecord {
  const isDone = task.tid === TaskHelp.DAY_CHAT_TASK_ID && App.chat.alreadySendOnceChat;
  return isDone ? { ...task, pro: task.tem?.mv ?? task.pro } : task;
}

/** What the couple has to do today. */
export class CpPackgeView extends BaseUI<PartsOf<typeof packgeSkin>> {
  constructor() {
    super("CpPackgeView", packgeSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_CPCHI_DAY_UPDATE], this.updateView);
    this.updateView();
  }

  /** The player may have talked meanwhile. */
  pageShown(): void {
    this.updateView();
  }

  private updateView(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.CoupleDay)).map(withChat);
    this.parts.taskList.items = tasks.sort(App.task.taskCompareFun).map((task) => taskEntry(task));
  }
}
