/*
 * Shows the blade's cards page and hands its star button to step 2 of the blade guide when shown.
 */
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class BladeSkinView extends BaseTrumpView {
  constructor() {
    super(App.blade, "BladeSkinView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Blade, 2, this.parts.upStarBtn);
  }
}
