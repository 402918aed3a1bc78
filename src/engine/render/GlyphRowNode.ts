/*
 * Draws a row of glyph images as batched quads, one batch element for each stretch of neighbours
 * that share a texture source. `setGlyphs` lays the row out afresh, and the pipe hands the
 * resulting runs to the renderer's batcher. The runs read transform, colour and blend mode from
 * their node, so moving or tinting the row needs no new layout.
 */
import {
  type Batch,
  type Batcher,
  type DefaultBatchableMeshElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Texture as PixiTexture,
  type Renderer,
  ViewContainer,
} from "pixi.js";

const PIPE = "glyphRow";
const QUAD_INDICES = [0, 1, 2, 0, 2, 3];
const CORNERS = 4;

/** Neighbouring glyphs from one image, which join a batch as one element. */
class GlyphRun implements DefaultBatchableMeshElement {
  readonly batcherName = "default";
  readonly topology = "triangle-list";
  /**
   * Makes the batcher read the arrays below, which can hold many quads, instead of packing a
   * single one.
   */
  readonly packAsQuad = false;
  readonly roundPixels = 0;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly positions: number[] = [];
  readonly uvs: number[] = [];
  readonly indices: number[] = [];
  indexSize = 0;
  attributeSize = 0;

  // The batcher's own notes.
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  declare _batcher: Batcher;
  declare _batch: Batch;

  constructor(
    private readonly node: GlyphRowNode,
    public texture: PixiTexture,
  ) {}

  get transform() {
    return this.node.groupTransform;
  }

  get color() {
    return this.node.groupColorAlpha;
  }

  get blendMode() {
    return this.node.groupBlendMode;
  }

  add({ uvs, trim, orig }: PixiTexture, x: number): void {
    // A trimmed glyph's quad covers only the kept pixels, shifted by the trim's offset.
    const left = x + (trim?.x ?? 0);
    const top = trim?.y ?? 0;
    const right = left + (trim ?? orig).width;
    const bottom = top + (trim ?? orig).height;
    this.positions.push(left, top, right, top, right, bottom, left, bottom);
    this.uvs.push(uvs.x0, uvs.y0, uvs.x1, uvs.y1, uvs.x2, uvs.y2, uvs.x3, uvs.y3);
    // Indices count from the run's first corner: the second glyph starts at 4 and adds 4, 5, 6, 4,
    // 6, 7.
    for (const index of QUAD_INDICES) this.indices.push(this.attributeSize + index);
    this.attributeSize += CORNERS;
    this.indexSize = this.indices.length;
  }
}

/** What draws a `GlyphRow`: to the renderer the whole row is one node. */
export class GlyphRowNode extends ViewContainer {
  override readonly renderPipeId = PIPE;
  readonly batched = true;
  runs: GlyphRun[] = [];
  rowWidth = 0;
  rowHeight = 0;

  constructor() {
    super({});
  }

  /** This must run before the renderer is made. */
  static installPipe(): void {
    extensions.add(GlyphRowPipe);
  }

  setGlyphs(glyphs: readonly PixiTexture[], spacing: number): void {
    this.runs = [];
    this.rowWidth = this.rowHeight = 0;
    let run: GlyphRun | undefined;
    let x = 0;
    for (const glyph of glyphs) {
      // Only the latest run is compared, so sources A, A, B, A give three runs and the glyphs keep
      // their order.
      if (run?.texture.source !== glyph.source) {
        run = new GlyphRun(this, glyph);
        this.runs.push(run);
      }
      run.add(glyph, x);
      // Leaves out the trailing gap: two glyphs 10 wide with spacing 2 make 22, not 24.
      this.rowWidth = x + glyph.width;
      this.rowHeight = Math.max(this.rowHeight, glyph.height);
      x = this.rowWidth + spacing;
    }
    // Marks the bounds as stale and the node as changed; otherwise the old runs would stay in the
    // batch.
    this.onViewUpdate();
  }

  protected updateBounds(): void {
    this._bounds.set(0, 0, this.rowWidth, this.rowHeight);
  }
}

class GlyphRowPipe {
  static readonly extension = { type: ExtensionType.WebGLPipes, name: PIPE };

  constructor(private readonly renderer: Renderer) {}

  /** Asked when the glyphs have changed: they need other room in the batch. */
  validateRenderable(): boolean {
    return true;
  }

  addRenderable({ runs }: GlyphRowNode, instructionSet: InstructionSet): void {
    for (const run of runs) this.renderer.renderPipes.batch.addToBatch(run, instructionSet);
  }

  updateRenderable({ runs }: GlyphRowNode): void {
    // Relies on `addRenderable` having run first, since batching is what sets `_batcher`.
    for (const run of runs) run._batcher.updateElement(run);
  }
}
