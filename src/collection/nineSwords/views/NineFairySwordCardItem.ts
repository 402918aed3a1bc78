/*
 * Draws one cell of a horizontal sword list: picture, name, step, worn tick and red dot. The row
 * data is just the sword's config; whatever belongs to the player is read from `App.nfs` on each
 * redraw. That is why the cell also listens to the sword events, since its own data stays the same
 * when a grade rises.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot, slotHighlight, textSizes, tick } from "@/widgets/theme";
import { NINE_SWORD_EVENTS } from "../NineFairySwordManager";
import { nineSwordArt } from "../swordArt";

/**
 * Shared with the sword view, which takes the height of its scroller from here.
 */
export const CELL = { width: 108, height: 140 } as const;

const cardItemSkin = skin("NineFairySwordCardItem", () => {
  const cardImg = iconView({ left: 3, right: 3, top: 3, bottom: 3 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 8, right: 8, bottom: 12, size: textSizes.caption });
  const gradeLab = outlinedText({ ...ONE_LINE, left: 8, right: 8, bottom: 34 });
  const wearImg = tick({ left: 8, top: 8, width: 26, height: 26 });
  // Left out of `parts` because the `selected` state alone switches it.
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redImg = redDot({ right: 0, top: 0 });
  return {
    root: group({ ...CELL, touchThrough: false }, cardImg, nameLab, gradeLab, wearImg, highlight, redImg),
    parts: { cardImg, nameLab, gradeLab, wearImg, redImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

export class NineFairySwordCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(NINE_SWORD_EVENTS);
  }

  protected override dataChanged(sword: UpgradeTemp): void {
    const { sonType, name = "", qua = 0 } = sword;
    const { cardImg, nameLab, gradeLab, wearImg, redImg } = this.parts;
    const { nfs } = App;
    const grade = nfs.getGrade(sonType);
    // Grade 0 greys the picture. The empty array matters as much as the filter: it takes the grey
    // off again once the sword is owned.
    cardImg.set({
      source: nineSwordArt.getNineFairySwordCard(sonType),
      filters: grade > 0 ? [] : [UIFilter.getGrayFilter()],
    });
    nameLab.set({ text: name, quality: qua });
    gradeLab.text = grade > 0 ? Language.getString("advance_step", grade) : "";
    wearImg.visible = nfs.isWorn(sword);
    // The verdict is not tied to ownership, so a locked sword can carry the dot too.
    redImg.visible = nfs.raiseVerdict(sonType).ok;
  }
}
