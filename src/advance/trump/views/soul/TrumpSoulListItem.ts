/*
 * Fills the shared card skin with one soul of the list. `initView` hides the stars and the worn
 * mark, which a soul's card does not use, and `dataChanged` sets whatever depends on the soul or
 * its grade.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { trumpChecks } from "../../redPoints";
import { trumpArt } from "../../trumpArt";

/** A treasure soul in the list: dark until it has a grade. */
export class TrumpSoulListItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initView(): void {
    this.parts.starView.visible = false;
    this.parts.wearImg.visible = false;
    this.refreshOn(App.trump.events);
  }

  protected override dataChanged(soul: UpgradeTemp): void {
    const { cardIcon, conditionLab, redPointImg } = this.parts;
    const grade = App.trump.gradeOf(soul);
    // The filters are set in both cases, so a card drawn dark at grade 0 turns bright once the
    // soul has a grade.
    cardIcon.set({ source: trumpArt.soulCard(soul.icon ?? 0), filters: grade > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameCard(this.parts, soul);
    // At grade 0 the text is set too, but hidden.
    conditionLab.set({ text: Language.getString("public105", grade), visible: grade > 0 });
    redPointImg.visible = trumpChecks.getTrumpSoulCardRed(soul.sonType);
  }
}
