import { GApp } from "@/core/GApp";
import { Bitmap, resources } from "@/engine";
import { mapEffectImage } from "./mapArt";

const SCALE = 1.5;
const DEFAULT_DISTANCE = 672;
const FADE_IN = { ticks: 25, step: 0.04 };
const FADE_OUT_STEP = 0.05;

/** A cloud that drifts to the right over the figures, and disposes itself at the end of its way. */
export class CloudEffect extends Bitmap {
  private endX = 0;
  private speed = 1;
  private frame = 0;

  /** The points are those of the cloud's centre; the speed is in pixels a tick. */
  start(x: number, y: number, endX = x + DEFAULT_DISTANCE, speed = 1): void {
    this.set({ scaleX: SCALE, scaleY: SCALE, alpha: 0 });
    void resources.loadTexture(mapEffectImage("cloud1")).then((texture) => {
      if (this.disposed) return;
      this.set({ texture, x: x - texture.width / 2, y: y - texture.height / 2 });
      this.endX = endX - texture.width / 2;
      this.speed = speed;
      GApp.avatarLayer.registerEffect(this);
    });
  }

  update(): void {
    this.x += this.speed;
    if (++this.frame <= FADE_IN.ticks) this.alpha += FADE_IN.step;
    if (this.x < this.endX) return;
    this.alpha -= FADE_OUT_STEP;
    if (this.alpha <= 0) this.dispose();
  }
}
