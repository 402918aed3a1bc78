/*
 * Turns the link ids it is opened with into rows of a list, then follows the id that an
 * `OUTPUT_CLOSE` event brings.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TaskHelp } from "@/core/links/TaskHelp";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { taskSkipPopSkin } from "./TaskSkipPopUI.skin";

/** Lets the player choose among the places that one link names. */
export class TaskSkipPopUI extends BasePopFrame<PartsOf<typeof taskSkipPopSkin>> {
  constructor() {
    super("TaskSkipPopUI", taskSkipPopSkin);
  }

  override preData(jumpIds: readonly number[]): void {
    // An id without an entry in the table gives its row an undefined `redFunc`.
    this.parts.jumpList.items = jumpIds.map((jumpId) => ({ jumpId, redFunc: App.goods.jumpIdRedFunc[jumpId] }));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.OUTPUT_CLOSE, this.followLink);
  }

  private followLink(jumpId: number): void {
    // Closes first, so the pop-up is already disposed when the link is followed.
    this.dispose();
    TaskHelp.skip(jumpId);
  }
}
