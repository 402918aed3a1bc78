/*
 * Shows one guide card on the shared card page, adding a card image to the pedestal and a tile for
 * the fetter that the card belongs to. Each update sets the image from the card's icon and hands
 * the tile its son type, and a tap on the tile sends that son type along with the switch to the
 * fetters page.
 */
import { BaseTrumpView } from "@/advance/shared/views/cards/BaseTrumpView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { iconView } from "@/widgets/items/BaseIconView";
import { GuidePage, SoulTab } from "../../protocol";
import { soulIcons } from "../../soulArt";
import { SoulGuideFetterItem } from "./SoulGuideFetterItem";

/** The guide cards. They have no look to wear, so the card itself stands on the pedestal. */
export class SoulGuideView extends BaseTrumpView {
  private readonly cardImg = iconView({ width: 144, height: 192, horizontalCenter: 0, verticalCenter: 6 });
  private readonly fetterTile = new SoulGuideFetterItem();

  constructor() {
    super(App.soul.guide, "SoulGuideView");
    this.parts.figure.addChild(this.cardImg);
    this.parts.linkGroup.addChild(this.fetterTile);
    // The son type is read at the moment of the tap, so one handler serves whichever card is
    // shown.
    this.onTap(this.fetterTile, () =>
      DispatcherManager.dispatch(GEvent.TOG_CHANGE, SoulTab.Guide, GuidePage.Fetters, this.fetterTile.data),
    );
  }

  /** The scenery of the soul's screen goes on behind it. */
  protected override updateBgBone(): void {}

  protected override updateView(card: UpgradeTemp): void {
    super.updateView(card);
    this.cardImg.source = soulIcons.getSoulGuideCard(card.icon ?? 0);
    const fetter = App.soul.guide.fetterOf(card);
    this.fetterTile.visible = fetter !== undefined && !App.soul.guide.isHideSuit(fetter);
    // Without a fetter the tile keeps its former son type, but it is hidden by then.
    if (fetter) this.fetterTile.data = fetter.sonType;
  }
}
