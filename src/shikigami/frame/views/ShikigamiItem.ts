/*
 * Draws one companion's card from its row and the player's progress with it. `dataChanged` sets
 * the picture, name, seal, tick and dot, then hands stars and quality to two helpers. The row says
 * which companion it is, while stars, quality and use are read afresh from `App.shikigami` at each
 * drawing. Lists with another idea of the dot override `checkRedPoint`.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { qualityArt } from "@/widgets/theme";
import { isLegend, presentRow, slotOf } from "../../model/rules";
import { elementSeal } from "../shikigamiPictures";
import { shikigamiItemSkin } from "./ShikigamiItem.skin";

const BLAZING_QUALITY = 7;
const UNOWNED_ALPHA = 0.5;

/** A companion's card in a list: its picture, its stars or the moons of its awakening, and its quality. */
export class ShikigamiItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof shikigamiItemSkin>> {
  constructor() {
    super(shikigamiItemSkin);
  }

  protected override initEvent(): void {
    // The row itself stays the same when the player's progress changes, so the card has to follow
    // these events to stay up to date.
    this.refreshOn([
      GEvent.SHIKIGAMI_STAR_UPDATE,
      GEvent.SHIKIGAMI_USE_UPDATE,
      GEvent.UPDATE_SHIKIG_TALENT,
      GEvent.HONG_MENG_BODY,
      GEvent.TASK_LIFE_UPDATE,
      GEvent.GOODS_UPDATE,
    ]);
  }

  protected override dataChanged(card: UpgradeTemp): void {
    const { shikigami } = App;
    const { cardIcon, nameLab, typeImg, useImg, redPointImg } = this.parts;
    // Name and picture come from the row as presented at the companion's legend grade, not
    // straight from `card`. Missing values become an empty name and icon 0.
    const { name = "", icon = 0 } = presentRow(card, shikigami.getLegendSKgmGrade(card.sonType));
    // A companion counts as owned from its first star. Without one its picture is grey and its
    // fire is dimmed.
    const isOwned = shikigami.getStarByType(card.sonType) > 0;
    cardIcon.set({
      source: IconManager.getShikigamiCard(icon),
      filters: isOwned ? [] : [UIFilter.getGrayFilter()],
    });
    nameLab.set({ text: name, quality: shikigami.getLegendSkgmQua(card) });
    typeImg.source = elementSeal(slotOf(card));
    // The tick appears if the card's slot is using this very companion.
    useImg.visible = shikigami.getUseSubType(slotOf(card)) === card.sonType;
    redPointImg.visible = this.checkRedPoint(card);
    this.updateStar(card);
    this.updateQua(card, isOwned);
  }

  /** Hook: the dot of the page that lists the card. */
  protected checkRedPoint(card: UpgradeTemp): boolean {
    return RedPointUtils.checkSKMCardRed1(card.sonType);
  }

  /** An awakened card shows its moons in place of its stars. */
  private updateStar(card: UpgradeTemp): void {
    const { starView, moons } = this.parts;
    // Stars beyond the row's `maxgrade` are not shown: with a maximum of 5, a count of 6 is drawn
    // as 5.
    const star = Math.min(card.maxgrade, App.shikigami.getStarByType(card.sonType));
    // Needs at least one star and a `star` value in the row; otherwise it is 0 and the moons are
    // hidden.
    const awakeStar = star > 0 && card.star ? App.shikigami.getAwakeStar(card.star) : 0;
    // With 5 stars and 2 awakenings the stars are hidden and two moons shine. With no awakening
    // the 5 stars show, and with no stars neither does.
    starView.set({ visible: star > 0 && awakeStar === 0, currStar: star });
    moons.awakeStar = awakeStar;
  }

  private updateQua(card: UpgradeTemp, isOwned: boolean): void {
    const { quaBg, quaImg, fireEffect } = this.parts;
    const quality = App.shikigami.getLegendSkgmQua(card);
    quaBg.source = qualityArt(quality);
    quaImg.show(quality, isLegend(card));
    // Rows are reused for other cards, so the key must also be cleared: quality 7 or more burns,
    // and 6 puts the fire out.
    fireEffect.fineKey = quality >= BLAZING_QUALITY ? EffectData.CK_JINKA : undefined;
    fireEffect.alpha = isOwned ? 1 : UNOWNED_ALPHA;
  }
}
