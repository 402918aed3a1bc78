import { GConfig } from "@/core/GConfig";
import { StageManager } from "@/core/StageManager";
import { sequence } from "@/core/utils/lists";
import { Container, type Texture } from "@/engine";
import { BgMode, type TileLayerEntry } from "../MapData";
import type { Background } from "./Background";
import { BgTile } from "./BgTile";
import { HeldImage } from "./HeldImage";
import { thumbnailUrl } from "./mapUrls";

/** How far beyond the stage tiles are still drawn: a shake of the screen must not bare the edge. */
const SHAKE_MARGIN = 32;

/**
 * A grid of tiles, of which only a window round the camera exists. On a borderless map the grid repeats; a layer with
 * a `scale` below 1 is drawn smaller and passes more slowly.
 */
export class BgLayer extends Container implements Background {
  private readonly tiles = new Map<string, BgTile>();
  private readonly parallax: number;
  private thumb: Texture | null = null;
  private firstColumn = Number.NaN;
  private firstRow = Number.NaN;
  private windowSize = 0;
  private readonly sight = { left: 0, right: 0, top: 0, bottom: 0 };

  constructor(
    private readonly mode: number,
    private readonly entry: TileLayerEntry,
  ) {
    super();
    this.parallax = this.scaleX = this.scaleY = entry.scale ?? 1;
    const thumbnail = new HeldImage((texture) => {
      this.thumb = texture;
      for (const tile of this.tiles.values()) this.giveThumb(tile);
    });
    thumbnail.hold(thumbnailUrl(entry.resId));
    this.own(() => thumbnail.release());
  }

  updateCamera(x: number, y: number): void {
    const { parallax } = this;
    const top = this.entry.y ?? 0;
    this.x = (1 - parallax) * x;
    this.y = (1 - parallax) * y + top * parallax;

    const firstColumn = Math.floor(x / GConfig.$TILE_SIZE) - 1;
    const firstRow = Math.floor((y - top) / GConfig.$TILE_SIZE) - 1;
    const columns = Math.ceil(GConfig.$TILE_COL / parallax);
    const rows = Math.ceil(GConfig.$TILE_ROW / parallax);
    const hasMoved =
      firstColumn !== this.firstColumn || firstRow !== this.firstRow || columns * rows !== this.windowSize;
    if (hasMoved) {
      this.firstColumn = firstColumn;
      this.firstRow = firstRow;
      this.windowSize = columns * rows;
      this.addTile(firstColumn, firstColumn + columns, firstRow, firstRow + rows);
    }
    if (this.aimSight(x, y - top) || hasMoved) this.hideTilesOutOfSight();
  }

  /** Takes the places of the outermost tiles that can be seen from a corner, and answers whether they are new. */
  private aimSight(x: number, y: number): boolean {
    const { sight, parallax } = this;
    const left = tileStart(x - SHAKE_MARGIN / parallax);
    const right = tileStart(x + (StageManager.stageWidth + SHAKE_MARGIN) / parallax);
    const top = tileStart(y - SHAKE_MARGIN / parallax);
    const bottom = tileStart(y + (StageManager.stageHeight + SHAKE_MARGIN) / parallax);
    if (left === sight.left && right === sight.right && top === sight.top && bottom === sight.bottom) return false;
    Object.assign(sight, { left, right, top, bottom });
    return true;
  }

  /** The window's rim is there to load ahead. Drawing it would bind a texture for each tile, for nothing. */
  private hideTilesOutOfSight(): void {
    const { left, right, top, bottom } = this.sight;
    for (const tile of this.tiles.values()) {
      tile.visible = tile.x >= left && tile.x <= right && tile.y >= top && tile.y <= bottom;
    }
  }

  /** Covers the window, whose ends are exclusive, reusing the tiles that have left it. */
  private addTile(firstColumn: number, endColumn: number, firstRow: number, endRow: number): void {
    const borderless = (this.mode & BgMode.noborder) !== 0;
    const columns = indices(firstColumn, endColumn, this.entry.w, borderless);
    const rows = indices(firstRow, endRow, this.entry.h, borderless && !(this.mode & BgMode.sideways));
    const wanted = new Map(rows.flatMap((row) => columns.map((column) => [`${row}_${column}`, { row, column }])));

    const spare: BgTile[] = [];
    for (const [key, tile] of this.tiles) {
      if (wanted.delete(key)) continue;
      this.tiles.delete(key);
      spare.push(tile);
    }
    for (const [key, { row, column }] of wanted) {
      const tile = spare.pop() ?? this.createTile();
      tile.updatePos(this.entry.resId, row, column);
      this.tiles.set(key, tile);
    }
    for (const tile of spare) tile.dispose();
  }

  private createTile(): BgTile {
    const tile = this.addChild(new BgTile()).set({ mapWidth: this.entry.w, mapHeight: this.entry.h });
    this.giveThumb(tile);
    return tile;
  }

  private giveThumb(tile: BgTile): void {
    if (this.thumb) tile.updateThumb(this.thumb, this.entry.w / this.thumb.width, this.entry.h / this.thumb.height);
  }
}

function tileStart(position: number): number {
  return Math.floor(position / GConfig.$TILE_SIZE) * GConfig.$TILE_SIZE;
}

/** The rows or columns from `first` up to `end` that have a tile. */
function indices(first: number, end: number, mapLength: number, repeats: boolean): number[] {
  const all = sequence(end - first, first);
  return repeats ? all : all.filter((index) => index >= 0 && index * GConfig.$TILE_SIZE < mapLength);
}
