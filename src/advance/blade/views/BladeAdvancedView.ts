/*
 * Shows the blade's grade page and hands its one-key button to step 2 of the blade guide when
 * shown.
 */
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class BladeAdvancedView extends BaseAdvancedView {
  constructor() {
    super(App.blade, "BladeAdvancedView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Blade, 2, this.parts.onekeyBtn);
  }
}
