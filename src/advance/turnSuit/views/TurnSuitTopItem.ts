/*
 * Draws one suit of the list as a card with its art, name, state and red dot. `initView` settles
 * what is the same for each suit and listens to the suits' events, while `dataChanged` fills in
 * what depends on the suit and its grade.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { suitCard } from "../suitArt";

const LAST_DROPPING_ITEM = 4;

/** A suit in the list: grey until it is activated. */
export class TurnSuitTopItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initView(): void {
    this.parts.starView.visible = false;
    this.parts.wearImg.visible = false;
    this.refreshOn(App.turnSuits.events);
    // Indices 0 to 4, the first five items, drop in from above; later ones appear without the
    // motion.
    if (this.itemIndex <= LAST_DROPPING_ITEM) TweenPlugin.showTopToBtmTween(this);
  }

  protected override dataChanged(suit: UpgradeTemp): void {
    const { sonType } = suit;
    const { cardIcon, conditionLab, redPointImg } = this.parts;
    const grade = App.turnSuits.getSuitGrade(sonType);
    // The empty list matters as much as the grey filter: it takes the grey off an item that was
    // drawn before its suit was activated.
    cardIcon.set({ source: suitCard(sonType), filters: grade > 0 ? [] : [UIFilter.getGrayFilter()] });
    nameCard(this.parts, suit);
    conditionLab.text = Language.getString(grade > 0 ? "public105" : "advance_inactive", grade);
    redPointImg.visible = App.turnSuits.dot(sonType);
  }
}
