/*
 * Lays out one gem hole as a column 90 wide: a square socket on top, then a name line and an
 * attribute line.
 */
import { CENTER, column, group, image, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { caption, hint, lock, ONE_LINE, redDot, spacing } from "@/widgets/theme";

const SIZE = 70;

export const gemHoleSkin = skin("GemHole", () => {
  const holeImg = image({ ...CENTER, width: SIZE, height: SIZE });
  const gemItem = plainItem({ size: SIZE, showNumTxt: false });
  const lockImg = lock(CENTER);
  const redPoint = redDot();
  const nameTxt = caption({ ...ONE_LINE, size: 15 });
  const attrTxt = hint({ ...ONE_LINE, minHeight: 18 });
  // Hole picture, gem, lock and dot share one 70 by 70 box, so the view swaps them by visibility
  // and nothing below has to move.
  const socket = group({ width: SIZE, height: SIZE }, holeImg, gemItem, lockImg, redPoint);
  const root = column({ width: 90, gap: spacing.xs }, socket, nameTxt, attrTxt);
  return { root, parts: { holeImg, gemItem, lockImg, redPoint, nameTxt, attrTxt } };
});
