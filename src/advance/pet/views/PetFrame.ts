import { CardPage } from "@/advance/shared/CardPage";
import { CardFrame } from "@/advance/shared/views/CardFrame";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import type { TabKey } from "@/widgets/kit/Tab";
import { PetAdvancedView } from "./PetAdvancedView";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Pet]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, upgradeBtn: DisplayObject];
  }
}

export class PetFrame extends CardFrame {
  constructor(id: string) {
    super(id, App.pet, { grade: () => new PetAdvancedView() });
    reportClosing(this, GuideView.Pet);
  }

  /** Given the row of a pet, as after buying the pack that holds it, it opens on that card. */
  override preData(page?: TabKey, card?: UpgradeTemp | number): void {
    if (typeof card === "object") super.preData(CardPage.Cards, card.sonType);
    else super.preData(page, card);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Pet, 1, this.btnGroup, this.closeButton);
  }
}
