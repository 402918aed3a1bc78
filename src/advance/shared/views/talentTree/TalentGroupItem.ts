/*
 * Draws one group of talents as a card that is dark and locked until the tree lets the player
 * enter. The row gives the name, while the tree decides on access, picture and red dot, so the
 * card is redrawn on the tree's events as well as when its row changes.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, redDot, slotHighlight, textSizes } from "@/widgets/theme";
import type { TalentTree } from "./TalentTree";

/** How far the chosen card leans into the page. */
const LEAN = 6;

const groupSkin = skin("TalentGroupItem", () => {
  const bgImg = image(FILL);
  const nameLab = outlinedText({ ...ONE_LINE, left: 6, right: 6, bottom: 8, size: textSizes.caption });
  const lockImg = lock(CENTER);
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 0, top: 0 });
  // The contents sit in an inner group so that the selected state can shift them while the root
  // keeps its place. Top 6 with bottom -6 moves the card down by 6 and keeps its height of 84.
  const card = group(FILL, bgImg, nameLab, lockImg, highlight, redPointImg);
  return {
    root: group({ width: 112, height: 84, touchThrough: false }, card),
    parts: { bgImg, nameLab, lockImg, redPointImg },
    states: { selected: [alter(highlight, { visible: true }), alter(card, { top: LEAN, bottom: -LEAN })] },
  };
});

/** The card of a group of skills. */
export class TalentGroupItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof groupSkin>> {
  constructor(private readonly tree: TalentTree) {
    super(groupSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(this.tree.events);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { bgImg, nameLab, lockImg, redPointImg } = this.parts;
    const isOpen = this.tree.canEnter(row).ok;
    // Pictures are counted from 1, so the first card takes number 1. The empty filter list matters
    // too: it clears the darkening when a group opens.
    bgImg.set({
      source: this.tree.art.group(this.itemIndex + 1),
      filters: isOpen ? [] : [UIFilter.getDarkFilter()],
    });
    nameLab.text = String(row.p5 ?? "");
    lockImg.visible = !isOpen;
    redPointImg.visible = this.tree.groupRed(row);
  }
}
