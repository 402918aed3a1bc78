/*
 * Shows the shared grade page for App.pet, and on each showing gives the guide its one-key button
 * as step 2.
 */
import { BaseAdvancedView } from "@/advance/shared/views/grade/BaseAdvancedView";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";

export class PetAdvancedView extends BaseAdvancedView {
  constructor() {
    super(App.pet, "PetAdvancedView");
  }

  pageShown(): void {
    App.guide.execute(GuideView.Pet, 2, this.parts.onekeyBtn);
  }
}
