/*
 * Binds the shared grade page to App.ride and hands its onekeyBtn to the mount guide when the page
 * is shown.
 */
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class RideAdvancedView extends BaseAdvancedView {
  constructor() {
    super(App.ride, "RideAdvancedView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Ride, 2, this.parts.onekeyBtn);
  }
}
