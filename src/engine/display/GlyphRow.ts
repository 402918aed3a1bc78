import { GlyphRowNode } from "../render/GlyphRowNode";
import { DisplayObject } from "./DisplayObject";
import { Rectangle } from "./Rectangle";
import type { Texture } from "./Texture";

/** Pictures side by side that cost little more than one bitmap: for numbers that fly about by the hundred. */
export class GlyphRow extends DisplayObject {
  readonly #row: GlyphRowNode;
  #glyphs: readonly Texture[] = [];

  constructor() {
    const row = new GlyphRowNode();
    super(row);
    this.#row = row;
  }

  get glyphs(): readonly Texture[] {
    return this.#glyphs;
  }

  /** @param spacing Pixels between neighbours; below 0 they overlap. */
  setGlyphs(glyphs: readonly Texture[], spacing = 0): void {
    for (const glyph of glyphs) glyph.retain();
    for (const glyph of this.#glyphs) glyph.letGo();
    this.#glyphs = glyphs;
    const textures = glyphs.map((glyph) => glyph.renderTexture);
    this.#row.setGlyphs(textures, spacing);
    this.invalidateSize();
  }

  protected override contentBounds(): Rectangle {
    return new Rectangle(0, 0, this.#row.rowWidth, this.#row.rowHeight);
  }

  protected override disposeContent(): void {
    this.setGlyphs([]);
  }
}
