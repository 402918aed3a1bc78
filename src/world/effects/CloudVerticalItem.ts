/*
 * Animates a cloud by counting ticks. The count selects the phase: fade in up to 20, growth up to
 * 400, fade out up to 430, and at 431 a reset with new random values.
 */
import { GMath } from "@/core/utils/GMath";
import { Bitmap, type Texture } from "@/engine";

/** The last tick of each part of a cloud's life. */
const FADE_IN_END = 20;
const GROWTH_END = 400;
const FADE_OUT_END = 430;

/** One cloud of a field: it fades in, swells ever faster, fades out and begins again. */
export class CloudVerticalItem extends Bitmap {
  private frame = 0;
  private fullAlpha = 0;
  private growth = 0;

  start(texture: Texture): void {
    this.texture = texture;
    this.reset();
    // Has to follow the reset, which sets both to zero. The random frame puts the clouds of a
    // field at different points of their lives.
    this.frame = GMath.randomInt(0, GROWTH_END);
    this.alpha = GMath.randomInt(1, 4) / 10;
  }

  update(): void {
    const frame = ++this.frame;
    // With a full alpha of 0.6, each of the 20 ticks adds 0.03, and each of the 30 ticks of the
    // fade-out takes 0.02 away.
    if (frame <= FADE_IN_END) this.alpha += this.fullAlpha / FADE_IN_END;
    else if (frame <= GROWTH_END) this.scaleY = this.scaleX += this.growth * growthFactor(frame);
    else if (frame <= FADE_OUT_END) this.alpha -= this.fullAlpha / (FADE_OUT_END - GROWTH_END);
    else this.reset();
  }

  private reset(): void {
    const halfWidth = this.width / 2;
    this.frame = this.alpha = 0;
    this.fullAlpha = GMath.randomInt(2, 6) / 10;
    this.scaleX = this.scaleY = GMath.randomInt(2, 10) / 10;
    this.growth = GMath.randomInt(2, 6) / 1000;
    this.anchorOffsetX = halfWidth + GMath.randomInt(-halfWidth, halfWidth);
    this.anchorOffsetY = 0.3 * this.height;
    this.y = GMath.randomInt(1, 100);
  }
}

function growthFactor(frame: number): number {
  if (frame <= 120) return 1;
  return frame <= 240 ? 1.4 : 1.8;
}
