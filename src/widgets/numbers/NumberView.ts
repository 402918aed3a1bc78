import { Bitmap, Container, type Texture } from "@/engine";

/** A row or column of glyph pictures, filled by `App.bitmapNum`. Pooled; a redraw only swaps textures. */
export class NumberView extends Container {
  private textures: readonly Texture[] = [];
  private readonly bitmaps: Bitmap[] = [];
  private _spacing = 0;
  private _verival = false;

  constructor() {
    super();
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  get textureArr(): readonly Texture[] {
    return this.textures;
  }

  /** Pixels between neighbouring glyphs; below 0 they overlap. */
  get spacing(): number {
    return this._spacing;
  }

  set spacing(spacing: number) {
    this._spacing = spacing;
    this.refershView();
  }

  /** Whether the glyphs run from top to bottom. */
  get verival(): boolean {
    return this._verival;
  }

  set verival(vertical: boolean) {
    this._verival = vertical;
    this.refershView();
  }

  setTextureArr(textures: readonly Texture[] | undefined, spacing = 0): void {
    if (!textures) return;
    this.textures = textures;
    this.spacing = spacing;
  }

  refershView(): void {
    const { textures, bitmaps, _verival: vertical, _spacing: spacing } = this;
    while (bitmaps.length < textures.length) bitmaps.push(this.addChild(new Bitmap()));
    let position = 0;
    let thickness = 0;
    for (const [index, bitmap] of bitmaps.entries()) {
      const texture = textures[index] ?? null;
      bitmap.texture = texture;
      bitmap.visible = texture !== null;
      if (!texture) continue;
      bitmap.x = vertical ? 0 : position;
      bitmap.y = vertical ? position : 0;
      position += (vertical ? texture.height : texture.width) + spacing;
      thickness = Math.max(thickness, vertical ? texture.width : texture.height);
    }
    const length = textures.length > 0 ? position - spacing : 0;
    this.width = vertical ? thickness : length;
    this.height = vertical ? length : thickness;
  }

  /** @param release Also disposes the bitmaps that are kept for the next text. */
  clear(release = false): void {
    if (release) for (const bitmap of this.bitmaps.splice(0)) bitmap.dispose();
    this.setTextureArr([]);
  }

  recycle(): void {
    this._verival = false;
    this.clear();
  }
}
