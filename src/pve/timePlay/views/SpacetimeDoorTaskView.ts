/*
 * Lists the tasks of the door and offers the button that unveils it. The list is read anew from
 * the task model on each SPACE_TIME_TASK, while the button's dot also follows the gate events.
 * Opening is left to the feature model: nothing here swaps the view, which is up to the page that
 * holds it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchId } from "@/core/switches/SwitchId";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, footer, page, panel, primaryButton, sectionHeading, spacing } from "@/widgets/theme";

const taskSkin = skin("SpacetimeDoorTaskView", () => {
  const tasks = claimList();
  const openBtn = primaryButton("time_door_open");
  const root = page(
    { gap: spacing.md },
    panel(bodyText("time_door_desc")),
    sectionHeading("time_door_tasks"),
    tasks,
    footer(openBtn),
  );
  return { root, parts: { tasks, openBtn } };
});

/** What it takes to open the space-time door. */
export class SpacetimeDoorTaskView extends BaseUI<PartsOf<typeof taskSkin>> {
  constructor() {
    super("SpacetimeDoorTaskView", taskSkin);
  }

  protected override initEvent(): void {
    const { openBtn } = this.parts;
    this.onTap(openBtn, () => {
      // The button is not disabled while the gate is shut, so the condition is tested at the tap
      // itself.
      if (isopen(SwitchId.SpacetimeDoor)) App.openfeatures.unveil(SwitchId.SpacetimeDoor);
    });
    // GATE_EVENTS are needed besides the task event, as the gate can change without a task having
    // moved.
    bindRedPoint(openBtn, () => isopen(SwitchId.SpacetimeDoor, false), [GEvent.SPACE_TIME_TASK, ...GATE_EVENTS]);
    this.refreshOn([GEvent.SPACE_TIME_TASK], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.TimeDoor));
    this.parts.tasks.entries = tasks.map((task) => taskEntry(task));
  }
}
