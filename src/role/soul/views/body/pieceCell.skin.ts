/*
 * Builds a grid cell: an item view with a mark laid over it and a one-line name below. The grid's
 * column count and spacing stand beside the cell width, as the three decide together how wide a
 * row becomes.
 */
import { column, type DisplayObject, group, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { ONE_LINE } from "@/widgets/theme";

export const PIECE_COLUMNS = 4;
export const PIECE_GRID = { columns: PIECE_COLUMNS, gap: 6, lineGap: 6, padding: [6, 0] } as const;
/**
 * Four cells and three gaps make a row of 4 × 92 + 3 × 6 = 386.
 */
const CELL_WIDTH = 92;

/** A piece above its name, with a mark on its corner. */
export function pieceCellSkin(name: string, makeMark: () => DisplayObject) {
  return skin(name, () => {
    const item = plainItem({ showNumTxt: false });
    // The mark comes from a factory because a display object can have just one parent, so a shared
    // one would move from cell to cell.
    const markImg = makeMark();
    const nameTxt = qualityLabel({ ...ONE_LINE, size: 15, width: CELL_WIDTH, height: 22 });
    const root = column(
      { width: CELL_WIDTH, gap: 2, align: "center", touchThrough: false },
      group(item, markImg),
      nameTxt,
    );
    return { root, parts: { item, markImg, nameTxt } };
  });
}
