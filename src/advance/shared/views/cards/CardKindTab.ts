/*
 * Shows one kind of card on a tab, redrawing label and red dot from `cards` on its events.
 */
import { Language } from "@/core/text/Language";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { RED_DOT } from "@/widgets/theme";
import type { CardManager } from "../../CardManager";

/** The tab of one kind of cards; `index` is the kind. */
export class CardKindTab extends ToggleBtnItem2<{ index: number; cards: CardManager }> {
  override refreshView(): void {
    if (!this.data) return;
    const { index, cards } = this.data;
    this.refreshOn(cards.events, this.refreshView);
    this.parts.labelDisplay.text = Language.getString(`upgradecard${index}`);
    // Null takes the icon away once the dot for this kind goes out.
    this.parts.iconDisplay.source = cards.dots.cards(index) ? RED_DOT : null;
  }
}
