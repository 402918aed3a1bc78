import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { RideAdvancedView } from "./RideAdvancedView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Ride]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, upgradeBtn: DisplayObject];
  }
}

export class RideFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.ride, { grade: () => new RideAdvancedView() });
    reportClosing(this, GuideView.Ride);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Ride, 1, this.btnGroup, this.closeButton);
  }
}
