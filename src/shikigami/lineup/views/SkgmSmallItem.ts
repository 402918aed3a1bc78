/*
 * Draws one owned companion as a small cell: a framed picture with element seal, stars and tick,
 * and the name beneath. The skin lays out the parts once, and each change of data rewrites all of
 * them from the card and the player's current state in App.shikigami. Nothing is kept between
 * cards, so a cell can take another card at any time.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, qualityArt, qualityFrame, textSizes, tick } from "@/widgets/theme";
import { companionHead } from "../../frame/companionHead";
import { elementSeal } from "../../frame/shikigamiPictures";
import { presentRow, slotOf } from "../../model/rules";

/** In every list of them. */
export const CARDS_PER_ROW = 5;
/**
 * The picture takes the upper 78 of the 100, which leaves 22 at the bottom for the name.
 */
const CELL = { width: 78, height: 100 } as const;
const PICTURE = { width: 78, height: 78, top: 0, left: 0 } as const;
const STAR_SCALE = 0.4;

export const smallItemSkin = skin("SkgmSmallItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 62, height: 62 });
  const typeImg = image({ left: -2, top: -2, width: 26, height: 26 });
  const useImg = tick({ right: 2, top: 2, width: 26, height: 26 });
  const starView = generalStarView({
    maxStar: 5,
    horizontalCenter: 0,
    bottom: 3,
    scaleX: STAR_SCALE,
    scaleY: STAR_SCALE,
  });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 0, right: 0, bottom: 0, size: textSizes.tiny });
  return {
    root: group({ ...CELL, touchThrough: false }, group(PICTURE, backImg, iconImg, typeImg, starView, useImg), nameLab),
    parts: { backImg, iconImg, typeImg, useImg, starView, nameLab },
  };
});

/** An owned companion in the line-up's list, ticked while it fights. */
export class SkgmSmallItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof smallItemSkin>> {
  constructor() {
    super(smallItemSkin);
  }

  protected override initData(): void {
    // Cells of one row share a step of the entrance: with five per row, indexes 0 to 4 give 0 and
    // index 7 gives 1.
    if (App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, Math.floor(this.itemIndex / CARDS_PER_ROW));
  }

  protected override dataChanged(card: UpgradeTemp): void {
    const { backImg, iconImg, typeImg, useImg, starView, nameLab } = this.parts;
    const quality = App.shikigami.getLegendSkgmQua(card);
    backImg.source = qualityArt(quality);
    iconImg.source = companionHead(card);
    typeImg.source = elementSeal(slotOf(card));
    // A slot fields one card, so the tick compares this card with the one its slot uses.
    useImg.visible = App.shikigami.getUseSubType(slotOf(card)) === card.sonType;
    starView.currStar = App.shikigami.getStarByType(card.sonType);
    // A row without a name gives an empty text, so the name of an earlier card does not linger.
    const { name = "" } = presentRow(card, App.shikigami.getLegendSKgmGrade(card.sonType));
    nameLab.set({ text: name, quality });
  }
}
