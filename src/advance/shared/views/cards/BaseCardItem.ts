import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import type { CardManager } from "../../CardManager";
import { sourceTextOf } from "../../rules/upgradeRows";
import { cardItemSkin, nameCard } from "./BaseCardItem.skin";

export interface CardEntry {
  cards: CardManager;
  card: UpgradeTemp;
}

/** A card in a list: with its stars or the moons of its awakening, and until it is owned dimmed, with where it is found. */
export class BaseCardItem extends BaseItemRenderer<CardEntry, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override dataChanged(entry: CardEntry): void {
    const { cards, card } = entry;
    const { cardIcon, conditionLab, wearImg, redPointImg, moons } = this.parts;
    const star = cards.getStarGrade(card.sonType);
    const awakeStar = cards.getAwakeStar(card.sonType);
    this.refreshOn(cards.events);
    cardIcon.set({
      source: cards.cardIcon(card.icon ?? 0),
      filters: star > 0 ? [] : [UIFilter.getGrayFilter()],
    });
    nameCard(this.parts, card);
    conditionLab.set({ visible: star === 0, text: sourceTextOf(card) });
    // The look that comes with the track is worn before its card is activated.
    wearImg.visible = star > 0 && cards.isWorn(card.sonType);
    redPointImg.visible = this.checkRedPoint(entry);
    moons.awakeStar = awakeStar;
    this.showStar(card.maxgrade > 1 && awakeStar === 0 ? star : 0);
  }

  protected showStar(star: number): void {
    this.parts.starView.set({ visible: star > 0, currStar: star });
  }

  protected checkRedPoint({ cards, card }: CardEntry): boolean {
    return cards.dots.card(card);
  }
}
