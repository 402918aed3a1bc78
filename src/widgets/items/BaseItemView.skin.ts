/*
 * Lays out the square item icon and supplies the count pieces that other cells reuse. `itemSkin`
 * stacks frame, picture and count in one group, into which the view later inserts marks and
 * effects by child index. `cornerCount` builds the plate hidden; its holder shows and sizes it
 * once there is a count.
 */
import { type DisplayObject, FILL, group, image, type Label, type PartsOf, type Props, skin } from "@/engine";
import { emptySlot, frameMetrics, ONE_LINE, outlinedText, redDot } from "../theme";
import { widgetArt } from "../widgetArt";
import { iconView } from "./BaseIconView";
import { MarkCorner } from "./typeMarks";

const SIDE = frameMetrics.slotSize;
const PICTURE_SIDE = 64;
const PICTURE_INSET = (SIDE - PICTURE_SIDE) / 2;
const MARK_INSET = 2;

const COUNT_PLATE = { padding: 14, maxWidth: 76 } as const;

export const MARK_PLACES: Record<number, Props<DisplayObject>> = {
  [MarkCorner.TopLeft]: { left: MARK_INSET, top: MARK_INSET },
  [MarkCorner.TopRight]: { right: MARK_INSET, top: MARK_INSET },
  [MarkCorner.BottomLeft]: { left: MARK_INSET, bottom: MARK_INSET },
  [MarkCorner.BottomRight]: { right: MARK_INSET, bottom: MARK_INSET },
  [MarkCorner.Level]: { horizontalCenter: 0, top: MARK_INSET },
};

/** A count in the lower right corner of a slot, on a plate that fades to the left. */
export function cornerCount() {
  const numBg = image(widgetArt("count_plate"), { right: 1, bottom: 3, visible: false });
  const numTxt = outlinedText({ ...ONE_LINE, right: 6, bottom: 3, maxWidth: SIDE - 10, size: 15, stroke: 1.5 });
  return { numBg, numTxt };
}

/**
 * Measures the label, so set its text first. A label 40 wide gives a plate of 54; one 70 wide
 * would give 84 and is held at 76.
 */
export function countPlateWidth(count: Label): number {
  return Math.min(count.width + COUNT_PLATE.padding, COUNT_PLATE.maxWidth);
}

export const itemSkin = skin("BaseItemView", () => {
  const qualityDisplay = emptySlot(FILL);
  const iconDisplay = iconView({ x: PICTURE_INSET, y: PICTURE_INSET, width: PICTURE_SIDE, height: PICTURE_SIDE });
  const { numBg, numTxt } = cornerCount();
  // Back to front: the view puts marks right above `iconDisplay` and lights or clouds right below
  // `numBg`, so reordering these changes what covers what. The red dot stays outside, where the
  // grey tint on `maskGroup` does not reach it.
  const maskGroup = group(FILL, qualityDisplay, iconDisplay, numBg, numTxt);
  const redPoint = redDot();
  const root = group({ width: SIDE, height: SIDE }, maskGroup, redPoint);
  return { root, parts: { maskGroup, qualityDisplay, iconDisplay, numBg, numTxt, redPoint } };
});

export type ItemParts = PartsOf<typeof itemSkin>;
