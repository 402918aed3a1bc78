/*
 * Draws one fairy card in a cell skin shared with other card lists, and redraws it when the record
 * or the goods change. Goods matter because the red point depends on what the player can pay for.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { fairyCardPicture } from "../fairyArt";

/** A fairy card in the list. */
export class FairyCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FAIRYCARD_INFO, GEvent.GOODS_UPDATE]);
  }

  protected override dataChanged(card: UpgradeTemp): void {
    const { sonType } = card;
    const { cardIcon, conditionLab, wearImg, redPointImg, starView } = this.parts;
    const star = App.fairycard.getCardStar(sonType);
    // The filters are set in both cases, since an empty array is what takes the darkness off once
    // the card has its first star.
    cardIcon.set({ source: fairyCardPicture(sonType), filters: star > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameCard(this.parts, card);
    starView.set({ visible: star > 0, currStar: star });
    // The cell has these two parts for other lists; fairy cards show neither.
    conditionLab.visible = false;
    wearImg.visible = false;
    redPointImg.visible = App.fairycard.canGrow(sonType);
  }
}
