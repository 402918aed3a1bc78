/*
 * Fills the page with one of two views, chosen by whether the space-time feature counts as active,
 * and chooses again on each FUNC_OPEN_CHANGE. The state last shown is remembered, so an event that
 * changes nothing keeps the current view.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, skin } from "@/engine";
import { SpacetimeDoorTaskView } from "./SpacetimeDoorTaskView";
import { SpacetimeDoorView } from "./SpacetimeDoorView";

const pageSkin = skin("SpacetimeDoorPage", () => ({ root: group(FILL), parts: {} }));

/** The space-time door: its tasks until it is open, and then the worlds behind it. */
export class SpacetimeDoorPage extends BaseUI {
  /**
   * Starts undefined, which equals neither true nor false, so the first updateView builds a view
   * whatever the state.
   */
  private actived: boolean | undefined;
  private currView: BaseUI<object> | undefined;

  constructor() {
    super("SpacetimeDoorPage", pageSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FUNC_OPEN_CHANGE], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const isActive = App.openfeatures.spaceTimeState();
    if (this.actived === isActive) return;
    this.actived = isActive;
    this.currView?.dispose();
    this.currView = this.addChild((isActive ? new SpacetimeDoorView() : new SpacetimeDoorTaskView()).set(FILL));
  }
}
