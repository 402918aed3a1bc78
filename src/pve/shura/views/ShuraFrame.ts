/*
 * Sets up the shura screen as a tab frame with one tab of its own, whose view is imported when its
 * page is needed and whose red dot is worked out by checkShura. The frame also feeds the guide,
 * reporting its closing and running a step at a change of tab.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ShuraTab } from "../protocol";
import { checkShura, SHURA_EVENTS } from "../redPoints";

/** The shura realm. It owns its own bosses; every other tab comes from its feature. */
export class ShuraFrame extends TabFrame {
  constructor() {
    super(
      UIConst.SHURA,
      [
        {
          key: ShuraTab.Shura,
          name: "shuraBtn",
          label: "shura_tab",
          page: lazyPage("ShuraView", () => import("./ShuraView")),
          redDot: { check: checkShura, events: SHURA_EVENTS },
        },
      ],
      { background: sceneryName("shura") },
    );
  }

  protected override initEvent(): void {
    reportClosing(this, GuideView.Shura);
  }

  /**
   * Step 1 of the guide is given the tab buttons and the close button; ShuraView runs step 2 with
   * its challenge button.
   */
  protected override tabChanged(): void {
    App.guide.execute(GuideView.Shura, 1, this.btnGroup, this.closeButton);
  }
}
