/*
 * Builds the two goods popups on one shared window, a tile list inside a scroller of limited
 * height. `previewSkin` puts an optional note and a button beneath the list and adds that button
 * to the shared parts. The list gets its items and its final column count later, from `showGoods`.
 */
import { type DisplayObject, scroller, skin, tileList } from "@/engine";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { popGroup } from "../frame/PopGroup";
import { footer, frameMetrics, hint, insetPanel, primaryButton, spacing } from "../theme";

export const PREVIEW_COLUMNS = 5;

const ROWS_IN_SIGHT = 4;
/**
 * Includes the gap that `showGoods` sets between tiles, so both must use the same spacing.
 */
const CELL = frameMetrics.slotSize + spacing.sm;

function goodsWindow(titleKey: string, ...beneath: DisplayObject[]) {
  const itemGroup = tileList({ renderer: GoodsItemRenderer, columns: PREVIEW_COLUMNS });
  const frameGroup = popGroup(
    titleKey,
    { width: 500 },
    insetPanel({ padding: spacing.md }, scroller({ maxHeight: ROWS_IN_SIGHT * CELL + spacing.md }, itemGroup)),
    ...beneath,
  );
  return { root: frameGroup, parts: { frameGroup, itemGroup } };
}

export type PreviewParts = ReturnType<typeof goodsWindow>["parts"];

export const basePreivewPopSkin = skin("BasePreivewPop", () => goodsWindow("basetip7"));

/** @param noteKey Says where the goods come from. */
export const previewSkin = (id: string, titleKey: string, noteKey?: string) =>
  skin(id, () => {
    const sureBtn = primaryButton("7");
    // An empty array spreads to nothing, leaving the footer directly under the goods.
    const notes = noteKey ? [hint(noteKey, { textAlign: "center" })] : [];
    const { root, parts } = goodsWindow(titleKey, ...notes, footer(sureBtn));
    return { root, parts: { ...parts, sureBtn } };
  });
