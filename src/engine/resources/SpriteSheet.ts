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
    const texture = this.textures.get(name) ?? cutFrame(this.image, frame, this.data.resolution);
    this.textures.set(name, texture);
    return texture;
  }
}

/** One frame of a packed image, with the margins that were trimmed off it. */
export function cutFrame(image: Texture, frame: SheetFrame, resolution = 1): Texture {
  const { x, y, w, h, offX = 0, offY = 0, sourceW = w, sourceH = h, scale9grid } = frame;
  const toDesign = (pixels: number[]) => {
    const [left, top, width, height] = pixels.map((value) => value / resolution);
    return new Rectangle(left, top, width, height);
  };
  return image.sub(toDesign([x, y, w, h]), {
    trim: toDesign([offX, offY, sourceW, sourceH]),
    scale9Grid: scale9grid ? toDesign(scale9grid.split(",").map(Number)) : null,
  });
}
