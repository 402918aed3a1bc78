/*
 * Shows the relics of one quality as a grid of small cards, under a badge and a count of those
 * owned. A new group of rows fills everything through dataChanged, while ANECDOTE_EVENTS only
 * renews the count, since each card listens to the same events for itself.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, row, skin, tileList } from "@/engine";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { divider, spacing, valueText } from "@/widgets/theme";
import { ANECDOTE_EVENTS } from "../AnecdoteManager";
import { AnecdoteCardItem, CARD_CELL } from "./AnecdoteCardItem";

const SCALE = 0.68;
const COLUMNS = 4;

/** The same card, small. */
export class AnecdoteCardItem2 extends AnecdoteCardItem {
  constructor() {
    super();
    this.set({ scaleX: SCALE, scaleY: SCALE });
  }
}

const groupSkin = skin("AnecdoteCardGroupItem", () => {
  const quaImg = qualityBadge();
  const progressTxt = valueText({ flex: 1 });
  // The least height is one scaled row, 206 * 0.68 or about 140, because the cards are shrunk by
  // scale and keep their full layout size.
  const cardList = tileList({
    renderer: AnecdoteCardItem2,
    columns: COLUMNS,
    gap: spacing.xs,
    minHeight: CARD_CELL.height * SCALE,
  });
  return {
    root: column({ gap: spacing.sm }, row({ gap: spacing.sm }, quaImg, progressTxt), divider(), cardList),
    parts: { quaImg, progressTxt, cardList },
  };
});

/** The relics of one quality, and how many of them the player has. */
export class AnecdoteCardGroupItem extends BaseItemRenderer<readonly UpgradeTemp[], PartsOf<typeof groupSkin>> {
  constructor() {
    super(groupSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(ANECDOTE_EVENTS, this.updateProgress);
  }

  protected override dataChanged(cards: readonly UpgradeTemp[]): void {
    const { quaImg, cardList } = this.parts;
    // All rows of a group share one quality, so the first stands for them. An empty group hides
    // the badge.
    const [first] = cards;
    quaImg.visible = first !== undefined;
    quaImg.show(first?.qua ?? 0);
    cardList.items = cards;
    this.updateProgress();
  }

  /**
   * A relic counts as owned from its first star: stars of 0, 1 and 3 give 2 of 3. Without data it
   * counts 0 of 0.
   */
  private updateProgress(): void {
    const cards = this.data ?? [];
    const owned = cards.filter(({ sonType }) => App.timeHoly.getShanhaiStarGrade(sonType) > 0);
    this.parts.progressTxt.text = Language.getString("anecdote09", owned.length, cards.length);
  }
}
