import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { BladeAdvancedView } from "./BladeAdvancedView";
import { BladeSkinView } from "./BladeSkinView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Blade]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined, needsActivating: boolean]
      | [step: 2, upgradeBtn: DisplayObject];
  }
}

export class BladeFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.blade, { grade: () => new BladeAdvancedView(), cards: () => new BladeSkinView() });
    reportClosing(this, GuideView.Blade);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Blade, 1, this.btnGroup, this.closeButton, App.blade.getGrade() === 0);
  }
}
