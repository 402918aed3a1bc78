/*
 * A card in the qi page's list: it shows the grade of the card's suit where the base card has
 * stars, and takes its red point from the suit and its parts.
 */
import { BaseCardItem, type CardEntry } from "@/advance/shared/views/cards/BaseCardItem";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";

/** The qi suit of a card, dark until the card is active. */
export class PhantomPoCardItem extends BaseCardItem {
  protected override dataChanged(entry: CardEntry): void {
    super.dataChanged(entry);
    const { wearImg, conditionLab } = this.parts;
    const grade = App.phd.god.getSuitGrade(entry.card.sonType);
    wearImg.visible = false;
    // At grade 0 the line is hidden.
    conditionLab.set({ visible: grade > 0, text: Language.getString("children45", grade) });
  }

  protected override showStar(): void {
    this.parts.starView.visible = false;
  }

  protected override checkRedPoint({ card }: CardEntry): boolean {
    return App.phd.god.suitOrPartRises(card.sonType);
  }
}
