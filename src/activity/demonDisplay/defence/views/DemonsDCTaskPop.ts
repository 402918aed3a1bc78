/*
 * Lists the open tasks of the defence in a popup, sorted and turned into claim entries. The list
 * is drawn once on opening and again on each task event. When no open task is left, a tip takes
 * the place of the list.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";

const LIST_HEIGHT = 460;

const popSkin = skin("DemonsDCTaskPop", () => {
  // The fixed height replaces the list's flex, so the popup does not depend on how many tasks are
  // open.
  const taskList = claimList({ flex: undefined, height: LIST_HEIGHT });
  const emptyTip = emptyListTip("dd_defence_tasks_done");
  const frameGroup = popGroup("dd_defence_tasks", taskList, emptyTip);
  return { root: frameGroup, parts: { frameGroup, taskList, emptyTip } };
});

/** The tasks of the defence that are still to be done. */
export class DemonsDCTaskPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("DemonsDCTaskPop", popSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.DEMONS_DEFEND_TASK], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const tasks = App.task.getOpenTasks(TaskType.DemonDefence);
    this.parts.taskList.entries = tasks.sort(App.task.taskCompareFun2).map((task) => taskEntry(task));
    this.parts.taskList.visible = tasks.length > 0;
    // The two visibilities are opposites taken from the same count, so one of list and tip is
    // shown at a time.
    this.parts.emptyTip.visible = tasks.length === 0;
  }
}
