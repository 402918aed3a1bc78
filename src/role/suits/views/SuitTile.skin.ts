/*
 * Lays out one square suit tile: the piece with its grade, and over it the marks for selection,
 * lock and red point. Those marks start hidden, so the tile's owner has to show them as the state
 * demands.
 */
import { CENTER, group, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { lock, ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { TILE_SIZE } from "./suitStage";

export const suitTileSkin = skin("SuitTile", () => {
  const item = goodsItem({ ...CENTER, touchEnabled: false, showNumTxt: false });
  const selectImg = slotHighlight({ ...CENTER, visible: false });
  const gradeTxt = outlinedText({ right: 11, bottom: 8 });
  const lockImg = lock({ horizontalCenter: 0, top: 20, visible: false });
  // Shares the bottom edge with the grade. The insets leave 90 - 6 - 6 = 78 for the text.
  const lockTxt = outlinedText({ ...ONE_LINE, left: 6, right: 6, bottom: 10, size: 14, visible: false });
  const redPointImg = redDot({ right: 1, top: 1, visible: false });
  const root = group({ width: TILE_SIZE, height: TILE_SIZE }, item, selectImg, gradeTxt, lockImg, lockTxt, redPointImg);
  return { root, parts: { item, selectImg, gradeTxt, lockImg, lockTxt, redPointImg } };
});
