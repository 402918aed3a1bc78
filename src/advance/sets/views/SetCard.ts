/*
 * Renders one set in the list of `SetView`. Each entry carries its model along with the row, so
 * the card can ask for grade, progress and red dot itself. `initView` hides the parts of the
 * shared card skin that a set does not use, and `dataChanged` fills in the rest and ties the card
 * to the model's events.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import type { SetManager } from "../SetManager";

const LAST_DROPPING_ITEM = 4;

export interface SetEntry {
  model: SetManager;
  row: UpgradeTemp;
}

/** A set in the list: dark, with its progress, until it is activated. */
export class SetCard extends BaseItemRenderer<SetEntry, PartsOf<typeof cardItemSkin>> {
  private readonly quaImg = this.addChild(qualityBadge({ left: 8, top: 8 }));

  constructor() {
    super(cardItemSkin);
  }

  protected override initView(): void {
    this.parts.starView.visible = false;
    this.parts.wearImg.visible = false;
    // Indexes 0 to 4 drop in, which makes five cards; later ones appear without the tween.
    if (this.itemIndex <= LAST_DROPPING_ITEM) TweenPlugin.showTopToBtmTween(this);
  }

  protected override dataChanged({ model, row }: SetEntry): void {
    const { cardIcon, conditionLab, redPointImg } = this.parts;
    const grade = model.gradeOf(row.sonType);
    // Subscribed here and not in `initView`, because the model is known once the data has arrived.
    this.refreshOn(model.events);
    cardIcon.set({ source: model.system.art.set(row.icon ?? 0), filters: grade > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameCard(this.parts, row);
    this.quaImg.show(row.qua ?? 0);
    // An activated set shows its grade. Otherwise `conforming` is spread into the text as two
    // numbers: with four of six pieces at the stars for the next grade, they are 4 and 6.
    conditionLab.text =
      grade > 0 ? Language.getString("public105", grade) : Language.getString("shikigami159", ...model.conforming(row));
    redPointImg.visible = model.dot(row);
  }
}
