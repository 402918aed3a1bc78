/*
 * Draws one head or head frame with its name and marks. The row tells which kind it is:
 * Portraits.of finds the owner by masType, and the owner answers for grade, use and attention, so
 * one renderer serves both kinds.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, redDot, slotHighlight, tick } from "@/widgets/theme";
import { Portraits } from "../Portraits";
import { wornView } from "./WornView";

const headItemSkin = skin("HeadImageItem", () => {
  const portrait = wornView(84, { horizontalCenter: 0, top: 4 });
  const nameTxt = caption({ ...ONE_LINE, left: 4, right: 4, bottom: 8 });
  const lockImg = lock({ right: 10, top: 62, width: 24, height: 24 });
  const usedImg = tick({ right: 8, top: 60, width: 28, height: 28 });
  const dot = redDot({ right: 4, top: 4 });
  // Left out of the parts, as only the selected state changes it.
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 108, height: 122, touchThrough: false }, highlight, portrait, nameTxt, lockImg, usedImg, dot),
    parts: { portrait, nameTxt, lockImg, usedImg, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A head or a head frame to choose. */
export class HeadImageItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof headItemSkin>> {
  constructor() {
    super(headItemSkin);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { portrait, nameTxt, lockImg, usedImg, dot } = this.parts;
    // Throws if no Portraits object was created for the row's type.
    const portraits = Portraits.of(row);
    portrait.show(row);
    nameTxt.text = row.name ?? "";
    // Grade 0 means not owned. The lock stays even when the row can be activated, and the red dot
    // then tells so.
    lockImg.visible = portraits.gradeOf(row) === 0;
    usedImg.visible = portraits.isInUse(row);
    dot.visible = portraits.isRed(row);
  }
}
