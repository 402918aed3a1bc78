/*
 * Draws one treasure of a list as a card, with its art, its stars, a mark while it fights and a
 * red dot. The star count read from App.shikigami decides how the card looks: from one star on it
 * is lit and shows them, at none it is dark. Only the dot is meant to vary, and a subclass
 * overrides checkRedPoint for that.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { TREASURE_EVENTS, treasureChecks } from "../redPoints";
import { getTreasureCard } from "../treasureArt";

/** A treasure in the list of its slot, ticked while it fights. */
export class SkgTreasureCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(TREASURE_EVENTS);
  }

  protected override dataChanged(treasure: UpgradeTemp): void {
    const { cardIcon, starView, conditionLab, wearImg, redPointImg } = this.parts;
    // Caps the stars at the row's maxgrade, so that a count of 6 with a maxgrade of 5 shows 5.
    const star = Math.min(treasure.maxgrade, App.shikigami.getSkgTreasureStar(treasure.sonType));
    // The empty filter list matters: it takes the dark filter off again once the treasure gets its
    // first star.
    cardIcon.set({
      source: getTreasureCard(treasure.icon ?? treasure.sonType),
      filters: star > 0 ? [] : [UIFilter.getDarkFilter()],
    });
    nameCard(this.parts, treasure);
    starView.set({ visible: star > 0, currStar: star });
    conditionLab.text = "";
    wearImg.visible = App.shikigami.getSkgTreaFightStatus(treasure.sonType);
    redPointImg.visible = this.checkRedPoint(treasure);
  }

  /** Hook: the dot of the page that lists the treasure. */
  protected checkRedPoint(treasure: UpgradeTemp): boolean {
    return treasureChecks.checkTreasure(treasure);
  }
}
