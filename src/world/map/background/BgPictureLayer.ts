import { Container, drawQueue, type Texture } from "@/engine";
import type { Background } from "./Background";
import { HeldImage } from "./HeldImage";
import { layerImageUrl } from "./mapUrls";

/** A layer of copies of one picture. They are arranged only when a frame is drawn, so the game's logic pays nothing. */
export abstract class BgPictureLayer extends Container implements Background {
  protected cameraX = 0;
  protected cameraY = 0;
  private texture: Texture | null = null;

  constructor(image: string) {
    super();
    const held = new HeldImage((texture) => {
      this.texture = texture;
    });
    held.hold(layerImageUrl(image));
    this.own(() => held.release());
    this.own(drawQueue.beforeEveryDraw(() => this.texture && this.arrange(this.texture)));
  }

  updateCamera(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  protected abstract arrange(texture: Texture): void;
}

/** The remainder that is never negative. */
export function wrap(value: number, length: number): number {
  return ((value % length) + length) % length;
}
