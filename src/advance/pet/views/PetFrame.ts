import { CardPage } from "@/advance/shared/CardPage";
import { GuidedCardFrame } from "@/advance/shared/views/GuidedCardFrame";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GuideView } from "@/core/guide/GuideView";
import type { TabKey } from "@/widgets/kit/Tab";
import { PetAdvancedView } from "./PetAdvancedView";

export class PetFrame extends GuidedCardFrame {
  constructor(id: string) {
    super(id, App.pet, GuideView.Pet, { grade: () => new PetAdvancedView() });
  }

  /** Given the row of a pet, as after buying the pack that holds it, it opens on that card. */
  override preData(page?: TabKey, card?: UpgradeTemp | number): void {
    if (typeof card === "object") super.preData(CardPage.Cards, card.sonType);
    else super.preData(page, card);
  }
}
