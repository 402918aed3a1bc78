import { NineSliceSprite, Texture as PixiTexture, Sprite, TilingSprite } from "pixi.js";
import { DisplayObject } from "./DisplayObject";
import { Rectangle, type RectangleLike } from "./Rectangle";
import type { Texture } from "./Texture";

/**
 * How a bitmap fills a size that is not its texture's. "cover" keeps the proportions and shows as much of the middle as
 * fits. A nine-slice grid applies to "scale" only.
 */
export type FillMode = "scale" | "repeat" | "cover";

/** Shows a texture: at its own size, or stretched, nine-sliced or tiled to the `width` and `height` that were set. */
export class Bitmap extends DisplayObject {
  #picture: Sprite | NineSliceSprite | TilingSprite;
  #texture: Texture | null = null;
  /** True while the node is an unstretched sprite, whose texture can be swapped with nothing else to do. */
  #natural = true;
  #scale9Grid: RectangleLike | null = null;
  #fillMode: FillMode = "scale";

  constructor(texture: Texture | null = null) {
    const sprite = new Sprite();
    super(sprite);
    this.#picture = sprite;
    if (texture) this.#show(texture);
  }

  get texture(): Texture | null {
    return this.#texture;
  }

  set texture(texture: Texture | null) {
    const previous = this.#texture;
    if (texture === previous) return;
    // An animation goes from frame to frame of one image, where nothing else changes.
    if (texture && this.#natural && texture.usage === previous?.usage) {
      this.#texture = texture;
      this.#picture.texture = texture.renderTexture;
    } else {
      this.#show(texture);
    }
  }

  /** Takes the place of the texture's own grid. */
  get scale9Grid(): RectangleLike | null {
    return this.#scale9Grid ?? this.#texture?.scale9Grid ?? null;
  }

  set scale9Grid(grid: RectangleLike | null) {
    this.#scale9Grid = grid;
    this.#fit();
  }

  get fillMode(): FillMode {
    return this.#fillMode;
  }

  set fillMode(mode: FillMode) {
    this.#fillMode = mode;
    this.#fit();
  }

  protected override explicitSizeChanged(): void {
    this.#fit();
  }

  protected override measureWidth(): number {
    return this.#texture?.width ?? 0;
  }

  protected override measureHeight(): number {
    return this.#texture?.height ?? 0;
  }

  protected override contentBounds(): Rectangle {
    const width = Number.isNaN(this.assignedWidth) ? (this.#texture?.width ?? 0) : this.assignedWidth;
    const height = Number.isNaN(this.assignedHeight) ? (this.#texture?.height ?? 0) : this.assignedHeight;
    return new Rectangle(0, 0, width, height);
  }

  protected override containsLocalPoint(x: number, y: number): boolean {
    const bounds = this.contentBounds();
    if (!bounds.contains(x, y)) return false;
    const texture = this.#texture;
    if (!this.hitsExactly()) return true;
    return texture?.isOpaqueAt((x / bounds.width) * texture.width, (y / bounds.height) * texture.height) ?? false;
  }

  protected override disposeContent(): void {
    if (this.#texture) this.#show(null);
    this.#picture.unload();
  }

  #show(texture: Texture | null): void {
    const previous = this.#texture;
    if (texture?.usage !== previous?.usage) {
      // A load that finishes after disposal must not pin its texture.
      if (texture && this.disposed) return;
      texture?.retain();
      previous?.letGo();
    }
    this.#texture = texture;
    if (this.#natural) this.#picture.texture = texture?.renderTexture ?? PixiTexture.EMPTY;
    else this.#fit();
  }

  #fit(): void {
    const texture = this.#texture;
    this.#natural = Number.isNaN(this.assignedWidth) && Number.isNaN(this.assignedHeight);
    if (!texture || this.#natural) {
      this.#use(Sprite);
      this.stretchContent(1, 1);
      return;
    }
    const width = Number.isNaN(this.assignedWidth) ? texture.width : Math.max(this.assignedWidth, 0);
    const height = Number.isNaN(this.assignedHeight) ? texture.height : Math.max(this.assignedHeight, 0);
    const grid = this.#scale9Grid ?? texture.scale9Grid;
    if (this.#fillMode === "repeat") {
      this.#use(TilingSprite).setSize(width, height);
      this.stretchContent(1, 1);
    } else if (this.#fillMode === "cover" && width > 0 && height > 0) {
      this.#cover(texture, width, height);
    } else if (grid) {
      this.#slice(texture, grid, width, height);
    } else {
      this.#use(Sprite);
      this.stretchContent(width / texture.width || 0, height / texture.height || 0);
    }
  }

  /** The rest is cut from the texture, since clipping it would cost draw calls. */
  #cover(texture: Texture, width: number, height: number): void {
    const scale = Math.max(width / texture.width, height / texture.height);
    const shown = { width: width / scale, height: height / scale };
    const corner = { x: (texture.width - shown.width) / 2, y: (texture.height - shown.height) / 2 };
    this.#use(Sprite).texture = texture.sub({ ...corner, ...shown }).renderTexture;
    this.stretchContent(scale, scale);
  }

  /** Below the size of its borders a nine-slice is squeezed on that axis only, so a short bar keeps its height. */
  #slice(texture: Texture, grid: RectangleLike, width: number, height: number): void {
    const sliced = this.#use(NineSliceSprite);
    const fullWidth = Math.max(width, texture.width - grid.width);
    const fullHeight = Math.max(height, texture.height - grid.height);
    sliced.leftWidth = grid.x;
    sliced.topHeight = grid.y;
    sliced.rightWidth = texture.width - grid.x - grid.width;
    sliced.bottomHeight = texture.height - grid.y - grid.height;
    sliced.setSize(fullWidth, fullHeight);
    this.stretchContent(width / fullWidth || 0, height / fullHeight || 0);
  }

  #use<Picture extends Sprite | NineSliceSprite | TilingSprite>(Kind: new (texture: PixiTexture) => Picture): Picture {
    const texture = this.#texture?.renderTexture ?? PixiTexture.EMPTY;
    const current = this.#picture;
    if (current instanceof Kind) {
      current.texture = texture;
      return current;
    }
    const picture = new Kind(texture);
    this.#picture = picture;
    this.replaceContent(picture);
    return picture;
  }
}
