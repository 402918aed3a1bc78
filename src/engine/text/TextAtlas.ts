import { AtlasPage, type Cell } from "./AtlasPage";

/** Cells come in few sizes, so that one text's cell fits the next. */
const CELL_WIDTHS = [32, 64, 96, 126, 202, 254, 340, 510];
const HEIGHT_STEP = 8;
export const LARGEST_CELL = { width: Math.max(...CELL_WIDTHS), height: 96 };
const MAX_PAGES = 4;
/** Pictures that nobody shows are kept in case they come back: of each size, as many as fill a row this long. */
const IDLE_ROW = 2048;

/** A picture in the atlas. Whoever got it from `hold` gives it back with `release`. */
export interface AtlasPicture {
  readonly key: string;
  readonly cell: Cell;
  holders: number;
}

/**
 * Keeps small texts together on a few textures. They draw in one batch, equal texts share a picture, and one that comes
 * back, such as a monster's name or a second of a countdown, is not painted again.
 */
export class TextAtlas {
  private readonly pages: AtlasPage[] = [];
  private readonly byKey = new Map<string, AtlasPicture>();
  /** By the size of their cells, the longest unused first. */
  private readonly idle = new Map<string, Set<AtlasPicture>>();

  /** The picture with this key; `paint` fills its cell if it is new. Nothing if it is too large, or the atlas full. */
  hold(key: string, width: number, height: number, paint: (cell: Cell) => ImageData): AtlasPicture | undefined {
    let picture = this.byKey.get(key);
    if (!picture) {
      const cell = this.findCell(width, height);
      if (!cell) return undefined;
      cell.page.write(cell, paint(cell));
      picture = { key, cell, holders: 0 };
      this.byKey.set(key, picture);
    }
    picture.holders++;
    this.idleOf(picture.cell).delete(picture);
    return picture;
  }

  release(picture: AtlasPicture): void {
    if (--picture.holders === 0) this.idleOf(picture.cell).add(picture);
  }

  /** From now on every text is painted anew: a font has arrived. */
  forget(): void {
    this.byKey.clear();
  }

  private findCell(leastWidth: number, leastHeight: number): Cell | undefined {
    const width = CELL_WIDTHS.find((it) => it >= leastWidth);
    const height = Math.ceil(leastHeight / HEIGHT_STEP) * HEIGHT_STEP;
    if (!width || height > LARGEST_CELL.height) return undefined;
    const idle = this.idleOf({ width, height });
    if (idle.size * width >= IDLE_ROW) return this.evict(idle);
    return this.carve(width, height) ?? this.evict(idle) ?? this.addPage()?.carve(width, height);
  }

  private carve(width: number, height: number): Cell | undefined {
    for (const page of this.pages) {
      const cell = page.carve(width, height);
      if (cell) return cell;
    }
    return undefined;
  }

  private evict(idle: Set<AtlasPicture>): Cell | undefined {
    const [oldest] = idle;
    if (!oldest) return undefined;
    idle.delete(oldest);
    if (this.byKey.get(oldest.key) === oldest) this.byKey.delete(oldest.key);
    return oldest.cell;
  }

  private addPage(): AtlasPage | undefined {
    if (this.pages.length === MAX_PAGES) return undefined;
    this.pages.push(new AtlasPage());
    return this.pages.at(-1);
  }

  private idleOf({ width, height }: { width: number; height: number }): Set<AtlasPicture> {
    const size = `${width}x${height}`;
    const idle = this.idle.get(size) ?? new Set();
    this.idle.set(size, idle);
    return idle;
  }
}

export const textAtlas = /* @__PURE__ */ new TextAtlas();
