/*
 * Shows the shared set page for App.inher and reports to the guide. Each time the page is shown it
 * offers the frame's close button as step 1 and the claim button as step 2.
 */
import { SetView } from "@/advance/sets/views/SetView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { BaseFrame } from "@/core/ui/views/BaseFrame";

export class InheritedView extends SetView {
  constructor() {
    super(App.inher, "InheritedView");
    reportClosing(this, GuideView.Inheritance);
  }

  pageShown(): void {
    const frame = App.ui.getExistUIFrame();
    // Without an open BaseFrame the button is undefined, which the type of step 1 allows.
    const closeBtn = frame instanceof BaseFrame ? frame.closeButton : undefined;
    App.guide.execute(GuideView.Inheritance, 1, undefined, closeBtn);
    App.guide.execute(GuideView.Inheritance, 2, this.parts.upBtn);
  }
}
