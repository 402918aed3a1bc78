/*
 * Joins the road and the map as two tabs of one frame, each with its own red dot. The guide is
 * told about the tab buttons and the close button when the frame opens and again after each change
 * of tab.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { WorldPage } from "../protocol";
import { mapDot, roadDot } from "../redPoints";
import { TaskWorldView } from "./TaskWorldView";
import { WorldView } from "./WorldView";

/** The screen behind the task bar: the road of chapters, and the map of the whole world. */
export class WorldFrame extends TabFrame {
  constructor(id: string) {
    // Pages are given as functions, so creating a view is left to the tab frame and no page is
    // built in this list.
    super(id, [
      { key: WorldPage.Road, label: "world_road", page: () => new WorldView(), redDot: roadDot },
      { key: WorldPage.Map, label: "world_map", page: () => new TaskWorldView(), order: WorldPage.Map, redDot: mapDot },
    ]);
  }

  protected override initData(): void {
    this.reportTabs();
    // Uses the same guide view as reportTabs, so the closing is matched with what was reported on
    // opening.
    reportClosing(this, GuideView.IdleReward);
  }

  protected override tabChanged(): void {
    this.reportTabs();
  }

  private reportTabs(): void {
    App.guide.execute(GuideView.IdleReward, 1, this.btnGroup, this.closeButton);
  }
}
