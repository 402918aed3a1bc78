/*
 * Lists the registered activities, open ones first, and asks for their data when the page is set
 * up. A change of the gates sorts the list again, while the rows look after their own contents.
 */
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { isQueueRowOpen, queueRows, typeSort } from "../queueRows";
import { taskQueueSkin } from "./TaskQueueView.skin";

/** The repeatable activities, and what waits in each. */
export class TaskQueueView extends BaseUI<PartsOf<typeof taskQueueSkin>> {
  constructor() {
    super("TaskQueueView", taskQueueSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(GATE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    // Stands here and not in updateView, so a gate event sorts the list without sending the
    // requests again. Closed rows are not asked for.
    for (const row of queueRows.values().filter(isQueueRowOpen)) row.request?.();
    this.updateView();
  }

  private updateView(): void {
    this.parts.queueList.items = typeSort();
  }
}
