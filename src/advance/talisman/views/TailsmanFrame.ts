import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { TailsmanAdvancedView } from "./TailsmanAdvancedView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Talisman]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined, needsActivating: boolean]
      | [step: 2, upgradeBtn: DisplayObject];
  }
}

export class TailsmanFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.tailsman, { grade: () => new TailsmanAdvancedView() });
    reportClosing(this, GuideView.Talisman);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Talisman, 1, this.btnGroup, this.closeButton, App.tailsman.getGrade() === 0);
  }
}
