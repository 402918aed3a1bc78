/*
 * Draws one card with its picture, quality, name, stars and red dot, and opens its popup on a tap.
 * The master type of the row decides both which collection is asked for the stars and which popup
 * opens, so the same renderer serves cards and relics. It redraws on ANECDOTE_EVENTS, which keeps
 * the grey filter and the dot in step with the record.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, redDot, textSizes } from "@/widgets/theme";
import { ANECDOTE_EVENTS } from "../AnecdoteManager";
import { AnecdotePicture } from "../anecdoteArt";
import { AnecdoteMaster } from "../protocol";
import { collectionOf } from "../talents";
import { AnecdoteQiWuUpPop, AnecdoteUpPop } from "./AnecdoteUpPop";

/**
 * The cell is 6 larger than the card each way, which leaves a margin of 3 on every side of the
 * centred picture.
 */
export const CARD_CELL = { width: 156, height: 206 } as const;
const CARD = { width: 150, height: 200 } as const;

const cardItemSkin = skin("AnecdoteCardItem", () => {
  const cardImg = iconView({ ...CENTER, ...CARD });
  const quaImg = qualityBadge({ left: 8, top: 8 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 12, right: 12, bottom: 14, size: textSizes.body });
  const starView = generalStarView({ horizontalCenter: 0, bottom: 42, scaleX: 0.7, scaleY: 0.7 });
  const redImg = redDot({ right: 2, top: 0 });
  return {
    root: group({ ...CARD_CELL, touchThrough: false }, cardImg, quaImg, nameLab, starView, redImg),
    parts: { cardImg, quaImg, nameLab, starView, redImg },
  };
});

/** A card of a suit, grey until it is owned. A tap opens it, whichever collection it is of. */
export class AnecdoteCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initEvent(): void {
    // The row is read at the moment of the tap, so the card shown then is the one that opens, even
    // if the renderer has been given another row since. Without a row nothing happens.
    this.onTap(this, () => this.data && openCard(this.data));
    this.refreshOn(ANECDOTE_EVENTS);
  }

  protected override dataChanged(card: UpgradeTemp): void {
    const { cardImg, quaImg, nameLab, starView, redImg } = this.parts;
    const cards = collectionOf(card.masType);
    const star = cards.getShanhaiStarGrade(card.sonType);
    // No star means not owned. The filters are set in both cases, as a card that gains its first
    // star must lose the grey again.
    cardImg.set({
      source: IconManager.getShanhaiIcon(card.icon ?? 0, AnecdotePicture.Card),
      filters: star > 0 ? [] : [UIFilter.getGrayFilter()],
    });
    quaImg.show(card.qua ?? 0);
    nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
    starView.set({ visible: star > 0, maxStar: card.maxgrade, currStar: star });
    redImg.visible = cards.canGrow(card);
  }
}

/**
 * The row itself is passed on and reaches the popup's preData.
 */
function openCard(card: UpgradeTemp): void {
  App.ui.popup(null, card.masType === AnecdoteMaster.RelicCard ? AnecdoteQiWuUpPop : AnecdoteUpPop, null, card);
}
