import { ImageSource, Rectangle as PixiRectangle, Texture as PixiTexture, TextureSource } from "pixi.js";
import type { RectangleLike } from "./Rectangle";
import { readAlpha } from "./readAlpha";

/** Up to this alpha, of 255, a pixel is a soft edge or a glow rather than a part of the figure. */
const FAINT_ALPHA = 16;
/** Pictures no larger than that, such as icons of items, also show at a fraction of their size. */
const ICON_PIXELS = 160 * 160;

export type TextureImage = HTMLImageElement | HTMLCanvasElement | OffscreenCanvas | ImageBitmap;

export interface SubTextureOptions {
  /** For a frame packed without its transparent margins: its full size, and where the packed area sits in that. */
  trim?: RectangleLike;
  scale9Grid?: RectangleLike | null;
}

/** What all the textures cut from one image share. */
interface Usage {
  showCount: number;
  released: boolean;
}

/** A picture, or a part of one. Every measure is in design pixels, whatever the image's resolution. */
export class Texture {
  /** The stretchable middle: a bitmap of another size keeps the borders around it as they are. */
  scale9Grid: RectangleLike | null = null;
  readonly width: number;
  readonly height: number;
  /** @internal */
  readonly renderTexture: PixiTexture;
  /** @internal */
  readonly usage: Usage;

  private constructor(renderTexture: PixiTexture, usage: Usage = { showCount: 0, released: false }) {
    this.renderTexture = renderTexture;
    this.usage = usage;
    this.width = renderTexture.orig.width;
    this.height = renderTexture.orig.height;
  }

  /** `resolution` is the number of image pixels to a design pixel. */
  static fromImage(image: TextureImage, resolution = 1): Texture {
    // Shrunk by more than half without smaller copies to draw from, an outline breaks into dots.
    const autoGenerateMipmaps = image.width * image.height <= ICON_PIXELS;
    return Texture.fromSource(
      new ImageSource({ resource: image, resolution, autoGenerateMipmaps, mipmapFilter: "nearest" }),
    );
  }

  /** For pixels that are no image, such as compressed data. */
  static fromSource(source: TextureSource): Texture {
    return new Texture(new PixiTexture({ source }));
  }

  /** A size without pixels, which needs no browser. */
  static blank(width: number, height: number): Texture {
    return Texture.fromSource(new TextureSource({ width, height }));
  }

  /** How many bitmaps hold this texture or another one cut from the same image. */
  get showCount(): number {
    return this.usage.showCount;
  }

  /** The pixels of the whole image, which are what it costs in memory. */
  get imagePixels(): number {
    const { pixelWidth, pixelHeight } = this.renderTexture.source;
    return pixelWidth * pixelHeight;
  }

  /** Cuts out an area, sharing the image. Whatever of it lies outside this texture is transparent. */
  sub(area: RectangleLike, { trim, scale9Grid = null }: SubTextureOptions = {}): Texture {
    const { source, frame, trim: ownTrim } = this.renderTexture;
    const wanted = new PixiRectangle(frame.x - (ownTrim?.x ?? 0) + area.x, frame.y - (ownTrim?.y ?? 0) + area.y);
    wanted.width = area.width;
    wanted.height = area.height;
    const packed = wanted.clone().fit(frame);
    const full = trim ?? { x: 0, y: 0, width: area.width, height: area.height };
    const placed = new PixiRectangle(full.x + packed.x - wanted.x, full.y + packed.y - wanted.y);
    placed.width = packed.width;
    placed.height = packed.height;
    const hasMargins = packed.width < full.width || packed.height < full.height;
    const orig = new PixiRectangle(0, 0, full.width, full.height);
    const part = new PixiTexture({ source, frame: packed, orig, trim: hasMargins ? placed : undefined });
    // Our images never change size, and the subscription would keep every cut alive for as long as its image.
    source.off("resize", part.update, part);
    const texture = new Texture(part, this.usage);
    texture.scale9Grid = scale9Grid;
    return texture;
  }

  /** Whether the picture shows anything at a point. Compressed pixels cannot be read, and count as opaque. */
  isOpaqueAt(x: number, y: number): boolean {
    const { source, frame, trim } = this.renderTexture;
    const sourceX = frame.x + x - (trim?.x ?? 0);
    const sourceY = frame.y + y - (trim?.y ?? 0);
    if (!frame.contains(sourceX, sourceY)) return false;
    if (!(source instanceof ImageSource)) return true;
    return (
      readAlpha(source.resource as TextureImage, sourceX * source.resolution, sourceY * source.resolution) > FAINT_ALPHA
    );
  }

  /** Uploads the image again after its canvas was drawn on. The size must not have changed. */
  refresh(): void {
    this.renderTexture.source.update();
  }

  /**
   * Gives up the whole image's video memory as soon as no bitmap holds any part of it. Always safe: a released texture
   * that is shown again is uploaded again.
   */
  release(): void {
    this.usage.released = true;
    this.#unloadIfUnused();
  }

  /** @internal A bitmap has taken this texture. */
  retain(): void {
    this.usage.showCount++;
  }

  /** @internal A bitmap has let go of it. */
  letGo(): void {
    this.usage.showCount--;
    this.#unloadIfUnused();
  }

  #unloadIfUnused(): void {
    if (this.usage.released && this.usage.showCount === 0) this.renderTexture.source.unload();
  }
}
