import { ImageSource, Texture as PixiTexture, Sprite } from "pixi.js";
import type { TextLayout } from "./layoutText";
import { paintMargin, paintText } from "./paintText";

/** Canvas widths go in steps, so a ticking number keeps its texture. */
const WIDTH_STEP = 16;
/** The largest texture that every device takes; a longer text is painted less sharply. */
const MAX_CANVAS_SIDE = 4096;

/** The painted picture of one text field. It takes no canvas until it first paints. */
export class TextCanvas {
  readonly sprite = new Sprite({ roundPixels: true });
  private context: CanvasRenderingContext2D | null = null;

  /** Paints `layout` so that its top left shows at (`left`, `top`) of the sprite. */
  paint(layout: TextLayout, alignment: number, left: number, top: number, screenResolution: number): void {
    if (layout.width === 0) {
      this.free();
      return;
    }
    const margin = paintMargin(layout);
    const width = layout.width + 2 * margin;
    const height = layout.height + 2 * margin;
    const resolution = Math.min(screenResolution, MAX_CANVAS_SIDE / Math.max(width, height));
    const pixelWidth = Math.ceil((width * resolution) / WIDTH_STEP) * WIDTH_STEP;
    const context = this.blankContext(pixelWidth, Math.ceil(height * resolution), resolution);
    context.setTransform(resolution, 0, 0, resolution, margin * resolution, margin * resolution);
    paintText(context, layout, alignment);

    const { texture, anchor } = this.sprite;
    texture.source.update();
    anchor.set((margin - left) / texture.width, (margin - top) / texture.height);
  }

  free(): void {
    if (!this.context) return;
    const { source } = this.sprite.texture;
    this.sprite.texture = PixiTexture.EMPTY;
    source.unload();
    // Some browsers hold on to a dropped canvas's memory until it is emptied. One pixel stays, because a batch that
    // is not yet rebuilt may upload the canvas once more.
    Object.assign(this.context.canvas, { width: 1, height: 1 });
    this.context = null;
  }

  private blankContext(width: number, height: number, resolution: number): CanvasRenderingContext2D {
    const kept = this.context;
    if (kept?.canvas.width === width && kept.canvas.height === height && this.resolution === resolution) {
      kept.resetTransform();
      kept.clearRect(0, 0, width, height);
      return kept;
    }
    this.free();
    const canvas = Object.assign(document.createElement("canvas"), { width, height });
    // This keeps the pixels in main memory, from where the renderer uploads them again after a lost context.
    const context = canvas.getContext("2d", { willReadFrequently: true });
    if (!context) throw new Error("No canvas to paint text on");
    this.context = context;
    this.sprite.texture = new PixiTexture({ source: new ImageSource({ resource: canvas, resolution }) });
    return context;
  }

  private get resolution(): number {
    return this.sprite.texture.source.resolution;
  }
}
