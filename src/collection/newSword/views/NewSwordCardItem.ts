/*
 * Draws one sword as a card: picture, name, stars, fight mark and red dot. The row it is given may
 * be a star row or a grade row, and the star is looked up by sonType in both cases. Subclasses
 * change the fight mark and the dot through showsFight and hasDot without touching the drawing.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { SWORD_EVENTS } from "../NewSwordManager";
import { SwordType } from "../protocol";
import { newSwordChecks } from "../redPoints";

/** A sword in a list, by its star row or by that of its grades. */
export class NewSwordCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(SWORD_EVENTS);
  }

  protected override dataChanged(sword: UpgradeTemp): void {
    const { masType, sonType, icon = 0 } = sword;
    const { cardIcon, conditionLab, wearImg, redPointImg, starView } = this.parts;
    const star = App.ns.getStarGrade(sonType);
    // An unowned sword is darkened. The empty list matters as much as the filter: it clears the
    // darkening once the first star is there.
    cardIcon.set({ source: IconManager.getBladeCard(icon), filters: star > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameCard(this.parts, sword);
    starView.set({ visible: star > 0, currStar: star });
    conditionLab.visible = false;
    wearImg.visible = this.showsFight && App.ns.getSubIsFight(sonType);
    redPointImg.visible = this.hasDot(masType, sonType);
  }

  /**
   * Field initialisers run after the base constructor has returned, so dataChanged must not be
   * called during construction, where this would still be undefined.
   */
  protected readonly showsFight: boolean = true;

  protected hasDot(masType: number, sword: number): boolean {
    // Whatever is not a star row is checked as a grade row.
    return masType === SwordType.Star ? newSwordChecks.nSStarCardRed(sword) : newSwordChecks.nSUpCardRed(sword);
  }
}
