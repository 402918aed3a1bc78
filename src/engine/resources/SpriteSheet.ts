import { Rectangle } from "../display/Rectangle";
import type { Texture } from "../display/Texture";
import type { SheetData, SheetFrame } from "./formats";

/** The frames of one packed image. Each is cut when it is first asked for. */
export class SpriteSheet {
  private readonly textures = new Map<string, Texture>();

  constructor(
    readonly image: Texture,
    readonly data: SheetData,
  ) {}

  getTexture(name: string): Texture | undefined {
    const frame = this.data.frames[name];
    if (!frame) return undefined;
    const texture = this.textures.get(name) ?? this.cut(frame);
    this.textures.set(name, texture);
    return texture;
  }

  private cut({ x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h, scale9grid }: SheetFrame): Texture {
    return this.image.sub(this.toDesign([x, y, w, h]), {
      trim: this.toDesign([offX, offY, sourceW, sourceH]),
      scale9Grid: scale9grid ? this.toDesign(scale9grid.split(",").map(Number)) : null,
    });
  }

  private toDesign(pixels: number[]): Rectangle {
    const [x, y, width, height] = pixels.map((value) => value / (this.data.resolution ?? 1));
    return new Rectangle(x, y, width, height);
  }
}
