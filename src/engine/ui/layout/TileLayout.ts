import type { DisplayObject } from "../../display/DisplayObject";
import { type Insets, type Padding, toInsets } from "./Insets";
import { type Layout, type Size, takesRoom } from "./Layout";
import { alignedStart, heightSpan, place, type Span, widthSpan } from "./Span";

export interface TileOptions {
  /** Without it, as many as fit. */
  columns?: number;
  gap?: number;
  /** Between lines, where it differs from `gap`. */
  lineGap?: number;
  padding?: Padding;
  /**
   * What to do with spare width: "stretch" (the default) widens the cells; the others keep the cells together,
   * and "center" also centres a last line that is not full.
   */
  justify?: "start" | "center" | "end" | "stretch";
}

/** The columns of a tile layout at one width. */
export interface TileGrid {
  readonly columns: number;
  readonly cellWidth: number;
  /** The width within the padding. */
  readonly available: number;
}

/** Children in equal columns, line by line. A line is as high as its tallest child. */
export class TileLayout implements Layout {
  readonly usesPositions = false;
  readonly columns: number | undefined;
  readonly gap: number;
  readonly lineGap: number;
  readonly padding: Insets;
  private readonly justify: NonNullable<TileOptions["justify"]>;

  constructor(options: TileOptions = {}) {
    this.columns = options.columns;
    this.gap = options.gap ?? 0;
    this.lineGap = options.lineGap ?? this.gap;
    this.padding = toInsets(options.padding);
    this.justify = options.justify ?? "stretch";
  }

  measureWidth(children: readonly DisplayObject[]): number {
    const tiles = children.filter(takesRoom);
    const columns = Math.min(this.columns ?? tiles.length, tiles.length);
    const filled = this.justify === "stretch" && tiles.length > 0 ? (this.columns ?? columns) : columns;
    return this.lineWidth(filled, widestTile(tiles)) + this.padding.left + this.padding.right;
  }

  measureHeight(children: readonly DisplayObject[], width: number): number {
    return this.stackLines(children, width, (line, grid) => this.lineHeight(line, grid));
  }

  arrange(children: readonly DisplayObject[], { width }: Size): Size {
    return { width, height: this.stackLines(children, width, (line, grid, top) => this.placeLine(line, grid, top)) };
  }

  /** Divides `width` into columns that suit the given tiles. */
  grid(tiles: readonly DisplayObject[], width: number): TileGrid {
    const available = width - this.padding.left - this.padding.right;
    const tileWidth = Math.max(1, widestTile(tiles));
    const columns = this.columns ?? Math.max(1, Math.floor((available + this.gap) / (tileWidth + this.gap)));
    const share = (available - this.gap * (columns - 1)) / columns;
    return { columns, available, cellWidth: this.justify === "stretch" ? share : tileWidth };
  }

  lineHeight(line: readonly DisplayObject[], grid: TileGrid): number {
    return line.reduce((tallest, tile) => Math.max(tallest, heightSpan(tile, fitCell(tile, grid)).room), 0);
  }

  /** Places one line of tiles and answers its height. */
  placeLine(line: readonly DisplayObject[], grid: TileGrid, top: number): number {
    const lineHeight = this.lineHeight(line, grid);
    const cells = this.justify === "center" ? line.length : grid.columns;
    let left = this.padding.left + alignedStart(this.justify, grid.available - this.lineWidth(cells, grid.cellWidth));
    for (const tile of line) {
      const width = fitCell(tile, grid);
      const height = heightSpan(tile, width);
      place(tile, left + (grid.cellWidth - width.room) / 2, top, width, height);
      left += grid.cellWidth + this.gap;
    }
    return lineHeight;
  }

  private lineWidth(cells: number, cellWidth: number): number {
    return Math.max(0, cells * (cellWidth + this.gap) - this.gap);
  }

  /** Walks the lines from the top and answers the height of them all. */
  private stackLines(
    children: readonly DisplayObject[],
    width: number,
    heightOf: (line: DisplayObject[], grid: TileGrid, top: number) => number,
  ): number {
    const tiles = children.filter(takesRoom);
    const grid = this.grid(tiles, width);
    let top = this.padding.top;
    for (let first = 0; first < tiles.length; first += grid.columns) {
      if (first > 0) top += this.lineGap;
      top += heightOf(tiles.slice(first, first + grid.columns), grid, top);
    }
    return top + this.padding.bottom;
  }
}

function widestTile(tiles: readonly DisplayObject[]): number {
  return tiles.reduce((widest, tile) => Math.max(widest, widthSpan(tile).room), 0);
}

function fitCell(tile: DisplayObject, grid: TileGrid): Span {
  return widthSpan(tile, tile.elastic && Number.isNaN(tile.explicitWidth) ? grid.cellWidth : undefined);
}
