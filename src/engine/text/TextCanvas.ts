import { ImageSource, Rectangle as PixiRectangle, Texture as PixiTexture, Sprite } from "pixi.js";
import type { TextLayout } from "./layoutText";
import { paintMargin, paintText } from "./paintText";
import { type AtlasPicture, LARGEST_CELL, textAtlas } from "./TextAtlas";

/** Canvas widths go in steps, so a changing text keeps its texture. */
const WIDTH_STEP = 16;
/** The largest texture that every device takes; a longer text is painted less sharply. */
const MAX_CANVAS_SIDE = 4096;

/** All that decides a text's pixels. Its sizes are in those pixels. */
interface Painting {
  layout: TextLayout;
  alignment: number;
  resolution: number;
  width: number;
  height: number;
}

/** Where the atlas's texts are painted. */
let easel: CanvasRenderingContext2D | undefined;

/** The painted picture of one text field: a cell of the atlas or, if none fits, a canvas of its own. */
export class TextCanvas {
  readonly sprite = new Sprite({ roundPixels: true });
  private shared: AtlasPicture | undefined;
  private context: CanvasRenderingContext2D | undefined;

  /** Paints `layout` so that its top left shows at (`left`, `top`) of the sprite. */
  paint(layout: TextLayout, alignment: number, left: number, top: number, screenResolution: number): void {
    if (layout.width === 0) {
      this.free();
      return;
    }
    const margin = paintMargin(layout);
    const fullWidth = layout.width + 2 * margin;
    const fullHeight = layout.height + 2 * margin;
    const resolution = Math.min(screenResolution, MAX_CANVAS_SIDE / Math.max(fullWidth, fullHeight));
    const width = Math.ceil(fullWidth * resolution);
    const height = Math.ceil(fullHeight * resolution);
    const painting = { layout, alignment, resolution, width, height };
    if (!this.showShared(painting)) this.showOwn(painting);

    const { texture, anchor } = this.sprite;
    anchor.set((margin - left) / texture.width, (margin - top) / texture.height);
  }

  free(): void {
    const { source } = this.sprite.texture;
    this.sprite.texture = PixiTexture.EMPTY;
    if (this.shared) textAtlas.release(this.shared);
    this.shared = undefined;
    if (!this.context) return;
    source.unload();
    // Some browsers hold on to a dropped canvas's memory until it is emptied. One pixel stays, because a batch that
    // is not yet rebuilt may upload the canvas once more.
    Object.assign(this.context.canvas, { width: 1, height: 1 });
    this.context = undefined;
  }

  private showShared(painting: Painting): boolean {
    const { width, height, resolution } = painting;
    const picture = textAtlas.hold(JSON.stringify(painting), width, height, (cell) => {
      easel ??= createContext(LARGEST_CELL.width, LARGEST_CELL.height);
      paintOver(easel, painting, cell.width, cell.height);
      return easel.getImageData(0, 0, cell.width, cell.height);
    });
    if (!picture) return false;
    this.free();
    this.shared = picture;
    const { page, x, y } = picture.cell;
    const frame = new PixiRectangle(x, y, width, height);
    const orig = new PixiRectangle(0, 0, width / resolution, height / resolution);
    const texture = new PixiTexture({ source: page.source, frame, orig });
    // A page never changes size, and the subscription would keep the texture alive for as long as the page.
    page.source.off("resize", texture.update, texture);
    this.sprite.texture = texture;
    return true;
  }

  private showOwn(painting: Painting): void {
    const { height, resolution } = painting;
    const width = Math.ceil(painting.width / WIDTH_STEP) * WIDTH_STEP;
    const kept = this.context?.canvas;
    const fits =
      kept?.width === width && kept.height === height && this.sprite.texture.source.resolution === resolution;
    if (!this.context || !fits) {
      this.free();
      this.context = createContext(width, height);
      this.sprite.texture = new PixiTexture({ source: new ImageSource({ resource: this.context.canvas, resolution }) });
    }
    paintOver(this.context, painting, width, height);
    this.sprite.texture.source.update();
  }
}

function createContext(width: number, height: number): CanvasRenderingContext2D {
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  // This keeps the pixels in main memory, from where the renderer uploads them again after a lost context.
  const context = canvas.getContext("2d", { willReadFrequently: true });
  if (!context) throw new Error("No canvas to paint text on");
  return context;
}

/** Clears an area from the canvas's top left, and paints into it. */
function paintOver(context: CanvasRenderingContext2D, painting: Painting, width: number, height: number): void {
  const { layout, alignment, resolution } = painting;
  const inset = paintMargin(layout) * resolution;
  context.resetTransform();
  context.clearRect(0, 0, width, height);
  context.setTransform(resolution, 0, 0, resolution, inset, inset);
  paintText(context, layout, alignment);
}
