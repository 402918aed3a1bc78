import { StageManager } from "@/core/StageManager";
import { Container, drawQueue, showInSlices, type Texture } from "@/engine";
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
    const held = new HeldImage((texture) => void showInSlices(this.show(texture)));
    held.hold(layerImageUrl(image));
    this.own(() => held.release());
    this.own(drawQueue.beforeEveryDraw(() => this.texture && this.arrange(this.texture)));
  }

  updateCamera(x: number, y: number): void {
    this.cameraX = x;
    this.cameraY = y;
  }

  /** A map's layers come all at once. Whole, each would hold up the frame that shows it first. */
  private *show(texture: Texture): Generator<void> {
    for (const _strip of StageManager.stage.surface?.upload(texture) ?? []) {
      yield;
      if (this.disposed) return;
    }
    this.texture = texture;
  }

  protected abstract arrange(texture: Texture): void;
}

/** The remainder that is never negative. */
export function wrap(value: number, length: number): number {
  return ((value % length) + length) % length;
}
