/*
 * Shows the star page of the wings on the shared card view and keeps the guide informed. Each time
 * the page is shown it offers the star button as the target of step 1, and its closing is reported
 * under the same guide view.
 */
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject } from "@/engine";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.WingStar]: [step: 1, upStarBtn: DisplayObject];
  }
}

export class PinionStarView extends BaseTrumpView {
  constructor() {
    super(App.pinion, "PinionStarView");
    reportClosing(this, GuideView.WingStar);
  }

  pageShown(): void {
    App.guide.execute(GuideView.WingStar, 1, this.parts.upStarBtn);
  }
}
