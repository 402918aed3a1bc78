import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";

const popSkin = skin("GodsPlaneTaskPop", () => {
  const taskList = claimList({ height: 420 });
  const frameGroup = popGroup("godsplane_5", taskList);
  return { root: frameGroup, parts: { frameGroup, taskList } };
});

/** The trials that lead to the gods plane. */
export class GodsPlaneTaskPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("GodsPlaneTaskPop", popSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.TASK_GODSPLANE_ACT], this.updateView);
    this.addGevent(GEvent.CLOSE_POP, () => this.dispose());
    this.updateView();
  }

  private updateView(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.GodsPlane)).filter(({ tem, fin }) => tem && !fin);
    this.parts.taskList.entries = tasks.toSorted(App.task.taskCompareFun2).map((task) => taskEntry(task));
  }
}
