import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { FireAdvanceView } from "./FireAdvanceView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Fire]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, upgradeBtn: DisplayObject];
  }
}

export class FireFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.fire, { grade: () => new FireAdvanceView() });
    reportClosing(this, GuideView.Fire);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Fire, 1, this.btnGroup, this.closeButton);
  }
}
