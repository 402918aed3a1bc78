import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { iconView } from "@/widgets/items/BaseIconView";
import { soulIcons } from "../../soulArt";

/** The guide cards. They have no look to wear, so the card itself stands on the pedestal. */
export class SoulGuideView extends BaseTrumpView {
  private readonly cardImg = iconView({ width: 144, height: 192, horizontalCenter: 0, verticalCenter: 6 });

  constructor() {
    super(App.soul.guide, "SoulGuideView");
    this.parts.figure.addChild(this.cardImg);
  }

  protected override updateView(card: UpgradeTemp): void {
    super.updateView(card);
    this.cardImg.source = soulIcons.getSoulGuideCard(card.icon ?? 0);
    this.parts.illBtn.visible = this.parts.showBtn.visible = false;
  }
}
