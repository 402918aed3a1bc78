/*
 * Adapts tile, column and row layouts to one interface that measures and places a single line at a
 * time. Padding and gap along the scrolling direction are handed to the caller, while padding
 * across it is dealt with inside. A flow keeps the size it was built with, so another size needs a
 * new flow.
 */
import type { DisplayObject } from "../../display/DisplayObject";
import { ColumnLayout } from "../layout/ColumnLayout";
import type { Insets } from "../layout/Insets";
import type { Layout, Size } from "../layout/Layout";
import { RowLayout } from "../layout/RowLayout";
import { heightSpan, widthSpan } from "../layout/Span";
import { TileLayout } from "../layout/TileLayout";

/** A layout seen as lines along the direction of scrolling, which lets a list place some without having them all. */
export interface LineFlow {
  readonly horizontal: boolean;
  readonly rowsPerLine: number;
  readonly gap: number;
  /** The padding before the first line and after the last. */
  readonly before: number;
  readonly after: number;
  /**
   * The line's extent along the scrolling direction, without the gap.
   */
  measure(line: readonly DisplayObject[]): number;
  place(line: readonly DisplayObject[], start: number): void;
}

/** `sample` stands for every row where the layout must know their size. */
export function lineFlow(layout: Layout, size: Size, sample: DisplayObject): LineFlow {
  if (layout instanceof TileLayout) {
    // Columns are worked out once from the sample, so every line has the same number: 4 for a
    // sample 50 wide in 200 without gaps or padding.
    const grid = layout.grid([sample], size.width);
    return {
      ...downwards(layout.lineGap, layout.padding),
      rowsPerLine: grid.columns,
      measure: (line) => layout.lineHeight(line, grid),
      place: (line, top) => layout.placeLine(line, grid, top),
    };
  }
  if (layout instanceof ColumnLayout) return columnFlow(layout, size.width);
  if (layout instanceof RowLayout) return rowFlow(layout, size.height);
  throw new Error("A list in a scroller needs a row, column or tile layout");
}

/**
 * The tile flow spreads this first, so its own `rowsPerLine` replaces the 1.
 */
function downwards(gap: number, padding: Insets): Omit<LineFlow, "measure" | "place"> {
  return { horizontal: false, rowsPerLine: 1, gap, before: padding.top, after: padding.bottom };
}

function columnFlow(layout: ColumnLayout, width: number): LineFlow {
  const available = width - layout.padding.left - layout.padding.right;
  return {
    ...downwards(layout.gap, layout.padding),
    // Height may depend on width, so measuring and placing both use the fitted width. If they
    // differed, lines could overlap or drift apart. An empty line measures 0.
    measure: ([row]) => (row ? heightSpan(row, layout.fitWidth(row, available)).room : 0),
    place([row], top) {
      if (!row) return;
      const rowWidth = layout.fitWidth(row, available);
      layout.placeAt(row, top, rowWidth, heightSpan(row, rowWidth), available);
    },
  };
}

/**
 * Rows keep their own width here, so only the height is needed, less the padding above and below.
 */
function rowFlow(layout: RowLayout, height: number): LineFlow {
  const { gap, padding } = layout;
  return {
    horizontal: true,
    rowsPerLine: 1,
    gap,
    before: padding.left,
    after: padding.right,
    measure: ([row]) => (row ? widthSpan(row).room : 0),
    place([row], left) {
      if (row) layout.placeAt(row, left, widthSpan(row), height - padding.top - padding.bottom);
    },
  };
}
