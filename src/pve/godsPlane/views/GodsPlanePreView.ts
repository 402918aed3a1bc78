/*
 * Shows Olympus close up, the count of finished trials, and one of two buttons: the way to the
 * trials or the one that activates the plane. updateView derives all of this from the task list
 * and App.godsplane, at the start and again on TASK_GODSPLANE_ACT. Activating merely sends a
 * request; the view does not hide itself, as its parent swaps it for the map.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { COVER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { sceneryName } from "@/widgets/frame/sceneryName";
import {
  bodyText,
  footer,
  glassPanel,
  heading,
  page,
  primaryButton,
  secondaryButton,
  valueText,
} from "@/widgets/theme";
import { GodsPlaneMsgProxy } from "../GodsPlaneMsgProxy";
import { planeArt } from "../planeArt";
import { OpenOp, PlaneArea, PlaneSwitch } from "../protocol";
import { isleCloseUp } from "./isleCloseUp";

const previewSkin = skin("GodsPlanePreView", () => {
  const { isle, view } = isleCloseUp();
  // The picture is the same each time, so it is set here and the isle need not be among the parts.
  isle.source = planeArt.area(PlaneArea.Olympus);
  const progressTxt = valueText({ textAlign: "center" });
  const taskBtn = secondaryButton("godsplane_5");
  const openBtn = primaryButton("plane_activate");
  const words = glassPanel(
    heading("plane_preview", { textAlign: "center" }),
    bodyText("plane_preview_desc", { textAlign: "center" }),
    progressTxt,
  );
  return {
    root: group(FILL, image({ ...COVER, source: sceneryName("olympus") }), page(view, words, footer(taskBtn, openBtn))),
    parts: { progressTxt, taskBtn, openBtn },
  };
});

/** What waits in the gods plane, and what is still to be done to get there. */
export class GodsPlanePreView extends BaseUI<PartsOf<typeof previewSkin>> {
  constructor() {
    super("GodsPlanePreView", previewSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.taskBtn, () => void App.ui.showPopup("GodsPlaneTaskPop"));
    this.onTap(this.parts.openBtn, () => GodsPlaneMsgProxy.sendOpenInfo(OpenOp.Plane, PlaneSwitch.Plane));
    this.refreshOn([GEvent.TASK_GODSPLANE_ACT], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { progressTxt, taskBtn, openBtn } = this.parts;
    const tasks = Object.values(App.task.getTasksByType(TaskType.GodsPlane));
    const isReady = App.godsplane.isCanAct();
    // With two of five trials finished the text gets 2 and 5; with no trials at all it gets 0 and
    // 0. The count is for show, since isCanAct alone decides which button appears.
    progressTxt.text = Language.getString("plane_trials_done", tasks.filter(({ fin }) => fin).length, tasks.length);
    // The two buttons exclude each other, so the footer shows exactly one.
    taskBtn.visible = !isReady;
    openBtn.visible = isReady;
    // This point tells of a reward to collect, so it can light up while other trials are still
    // unfinished.
    showRedPoint(taskBtn, tasks.some(isClaimable));
    showRedPoint(openBtn, isReady);
  }
}
