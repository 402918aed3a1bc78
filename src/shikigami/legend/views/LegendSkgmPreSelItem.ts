/*
 * Draws one life in the row of a legend card's lives: its picture, quality frame and badge, and an
 * arrow that leads on to the next. The contents come from the life's own row, and the arrow from
 * the item's place in the list.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { alter, CENTER, FILL, group, type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowRight, qualityArt, qualityFrame, slotHighlight } from "@/widgets/theme";

const preSelSkin = skin("LegendSkgmPreSelItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const headImg = iconView({ ...CENTER, width: 66, height: 86 });
  const quaImg = qualityBadge({ left: 0, top: 0, scaleX: 0.7, scaleY: 0.7 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const arrowImg = arrowRight();
  // The highlight is part of the head, so a selection marks the card and leaves the arrow beside
  // it unmarked.
  const head = group({ width: 74, height: 96, touchThrough: false }, frame, headImg, quaImg, highlight);
  return {
    root: row({ gap: 2 }, head, arrowImg),
    parts: { frame, headImg, quaImg, arrowImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** One life of a legend card, with an arrow to the next. */
export class LegendSkgmPreSelItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof preSelSkin>> {
  constructor() {
    super(preSelSkin);
  }

  protected override dataChanged({ qua = 0, icon = 0, maxgrade }: UpgradeTemp): void {
    const { frame, headImg, quaImg, arrowImg } = this.parts;
    frame.source = qualityArt(qua);
    headImg.source = IconManager.getShikigamiCard(icon);
    quaImg.show(qua, true);
    // With maxgrade 5, the items at index 0 to 3 have an arrow and the one at 4 has none. This
    // holds while the list carries the lives in order, from the first and without gaps.
    arrowImg.visible = this.itemIndex < maxgrade - 1;
  }
}
