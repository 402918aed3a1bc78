import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import type { ToggleButtonGroup } from "@/engine";
import { PinionStarView } from "./PinionStarView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Wing]: [step: 1, tabs: ToggleButtonGroup];
  }
}

export class PinionFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.pinion, { cards: () => new PinionStarView() });
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Wing, 1, this.btnGroup);
  }
}
