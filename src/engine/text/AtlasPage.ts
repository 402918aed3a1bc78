import { ExtensionType, extensions, type GLTextureUploader, TextureSource } from "pixi.js";

const SIDE = 1024;
/** Keeps a cell's edge from blending with its neighbour's. */
const GUTTER = 2;
const UPLOAD_METHOD = "atlasPage";

/** A place on a page, in its pixels. */
export interface Cell {
  readonly page: AtlasPage;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

interface Shelf {
  readonly y: number;
  readonly height: number;
  end: number;
}

/** One texture that is handed out in cells, on shelves of equal height. Only the cells that change are uploaded. */
export class AtlasPage {
  readonly width = SIDE;
  readonly height = SIDE;
  readonly source: TextureSource<AtlasPage> = new TextureSource({ resource: this, width: SIDE, height: SIDE });

  private readonly shelves: Shelf[] = [];
  private bottom = 0;
  /** Kept, so that the page can be uploaded again after a lost context. */
  private readonly pixels = new Map<Cell, ImageData>();
  private readonly changed = new Set<Cell>();

  constructor() {
    this.source.uploadMethodId = UPLOAD_METHOD;
  }

  /** This must run before the renderer is made. */
  static installUploader(): void {
    const uploader: GLTextureUploader = {
      id: UPLOAD_METHOD,
      upload({ resource }: TextureSource<AtlasPage>, texture, gl) {
        resource.upload(gl, texture.width !== SIDE);
        texture.width = texture.height = SIDE;
      },
    };
    extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: UPLOAD_METHOD, ref: uploader });
  }

  /** A new cell, if there is room. */
  carve(width: number, height: number): Cell | undefined {
    const shelf = this.shelves.find((it) => it.height === height && it.end + width <= SIDE) ?? this.addShelf(height);
    if (!shelf) return undefined;
    const cell = { page: this, x: shelf.end, y: shelf.y, width, height };
    shelf.end += width + GUTTER;
    return cell;
  }

  write(cell: Cell, image: ImageData): void {
    this.pixels.set(cell, image);
    this.changed.add(cell);
    this.source.update();
  }

  private addShelf(height: number): Shelf | undefined {
    if (this.bottom + height > SIDE) return undefined;
    const shelf = { y: this.bottom, height, end: 0 };
    this.bottom += height + GUTTER;
    this.shelves.push(shelf);
    return shelf;
  }

  private upload(gl: WebGLRenderingContext, isNew: boolean): void {
    if (isNew) gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, SIDE, SIDE, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
    for (const cell of isNew ? this.pixels.keys() : this.changed) {
      const image = this.pixels.get(cell);
      if (image) gl.texSubImage2D(gl.TEXTURE_2D, 0, cell.x, cell.y, gl.RGBA, gl.UNSIGNED_BYTE, image);
    }
    this.changed.clear();
  }
}
