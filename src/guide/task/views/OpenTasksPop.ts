/*
 * Shows the open tasks of one type as a claim list; a subclass supplies the id, the title and the
 * type. Each TASK_UPDATE of that type rebuilds the whole list from the model, so a claimed task
 * leaves it when the server's push arrives, not at the tap.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { taskEntry } from "../taskEntry";

const popSkin = (id: string, titleKey: string, height: number) =>
  skin(id, () => {
    const taskList = claimList({ height });
    const frameGroup = popGroup(titleKey, taskList);
    return { root: frameGroup, parts: { frameGroup, taskList } };
  });

/** The tasks of a type that are still to be done or claimed. It closes after the last. */
export abstract class OpenTasksPop extends BasePopFrame<PartsOf<ReturnType<typeof popSkin>>> {
  constructor(
    id: string,
    titleKey: string,
    private readonly type: number,
    height = 420,
  ) {
    super(id, popSkin(id, titleKey, height));
  }

  protected override initData(): void {
    this.addGevent(GEvent.TASK_UPDATE, (type) => type === this.type && this.updateView());
    this.addGevent(GEvent.CLOSE_POP, () => this.dispose());
    this.updateView();
  }

  protected entries(): ClaimEntry[] {
    const tasks = App.task.getOpenTasks(this.type);
    return tasks.toSorted(App.task.taskCompareFun2).map((task) => taskEntry(task));
  }

  protected updateView(): void {
    const entries = this.entries();
    this.parts.taskList.entries = entries;
    // This runs from initData too, so a pop opened with nothing to list closes straight away. A
    // subclass that overrides entries() thereby also decides when it closes.
    if (entries.length === 0) this.__closeBtnHandler();
  }
}
