/*
 * Shows the jade pool's tasks as a sorted list, rebuilt when the pop opens and on each
 * TASK_YAO_CHI.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { hint } from "@/widgets/theme";

const getPopSkin = skin("LingXiaoYaoChiGetPopUI", () => {
  const taskList = claimList({ height: 420, flex: undefined });
  const frameGroup = popGroup("yc_1", hint("yc_tasks"), taskList);
  return { root: frameGroup, parts: { frameGroup, taskList } };
});

/** The day's tasks that bring water for the jade pool. */
export class LingXiaoYaoChiGetPopUI extends BasePopFrame<PartsOf<typeof getPopSkin>> {
  constructor() {
    super("LingXiaoYaoChiGetPopUI", getPopSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_YAO_CHI], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // The tasks come as an object, so its values are taken as an array before they can be sorted.
    const tasks = Object.values(App.task.getTasksByType(TaskType.JadePool));
    // The arrow passes on the task alone; handing taskEntry straight to map would also give it the
    // index and the array as arguments.
    this.parts.taskList.entries = tasks.toSorted(App.task.taskCompareFun2).map((task) => taskEntry(task));
  }
}
