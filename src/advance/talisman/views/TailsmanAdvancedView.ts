/*
 * The shared grade page on the talisman's model; once shown, it offers its `onekeyBtn` to the
 * talisman's guide as the target for 2.
 */
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class TailsmanAdvancedView extends BaseAdvancedView {
  constructor() {
    super(App.tailsman, "TailsmanAdvancedView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Talisman, 2, this.parts.onekeyBtn);
  }
}
