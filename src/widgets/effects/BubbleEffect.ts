/*
 * Shows a percentage as liquid in a round vessel: a body cut off by a mask at the liquid's level,
 * and a surface laid on that level and scaled to the ball's width there. Both are made on the
 * first progress above zero and then kept, so initData has to come before.
 */
import { App } from "@/core/App";
import { Container, Rectangle } from "@/engine";
import { clamp } from "@/engine/math";
import { EffectData } from "./EffectData";
import type { MovieEffect } from "./MovieEffect";

const FULL = 100;
const ART_SIZE = 128;
/**
 * At 0 and 100 per cent the chord shrinks to 0, and this keeps the scale above it.
 */
const MIN_SURFACE_SCALE = 0.01;

/** A round gauge that fills with liquid. Nothing is loaded while it is empty. */
export class BubbleEffect extends Container {
  totalH = ART_SIZE;
  private bodyKey = "";
  private surfaceKey = "";
  private _progress = 0;
  private liquid: { vessel: Container; surface: MovieEffect } | undefined;

  initData(height = ART_SIZE, bodyKey = EffectData.SHENGXIAN, surfaceKey = EffectData.SHUIMIAN): void {
    this.totalH = height;
    this.bodyKey = bodyKey;
    this.surfaceKey = surfaceKey;
    this.set({ width: height, height, touchChildren: false });
  }

  /** Lies in a ball of that size, within its rim. */
  fit(side: number, rim: number): void {
    const scale = (side - 2 * rim) / this.totalH;
    this.set({ x: rim, y: rim, scaleX: scale, scaleY: scale });
  }

  /** Whole per cent. */
  get progress(): number {
    return this._progress;
  }

  set progress(value: number) {
    // NaN falls back to 0 and fractions round down, so 99.9 shows as 99.
    this._progress = clamp(Math.floor(value) || 0, 0, FULL);
    if (this._progress > 0 && this.bodyKey && this.surfaceKey) this.liquid ??= this.pour();
    if (!this.liquid) return;
    const { totalH } = this;
    const level = totalH - Math.floor((totalH * this._progress) / FULL);
    const radius = Math.floor(totalH / 2);
    // The circle's width at the level. With totalH 128 and 25 per cent, level is 96 and radius 64,
    // so the chord is 2 * sqrt(4096 - 1024), about 111, and the scale 0.87.
    const chord = 2 * Math.sqrt(Math.max(radius ** 2 - (radius - level) ** 2, 0));
    const scale = Math.max(chord / totalH, MIN_SURFACE_SCALE);
    this.liquid.vessel.mask = new Rectangle(0, level, totalH, totalH);
    this.liquid.surface.set({ y: level, scaleX: scale, scaleY: scale });
  }

  private pour() {
    const middle = Math.floor(this.totalH / 2);
    const vessel = this.addChild(new Container());
    const body = vessel.addChild(App.uiEffFactory.getMovieEffect(this.bodyKey).set({ x: middle, y: middle }));
    const surface = this.addChild(App.uiEffFactory.getMovieEffect(this.surfaceKey).set({ x: middle }));
    body.play(this.bodyKey);
    surface.play(this.surfaceKey);
    return { vessel, surface };
  }
}
