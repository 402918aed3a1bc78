import type { BlendMode, Texture } from "@/engine";
import type { EffectItemSettings } from "./effectFormat";

/** One layer of a sheet effect: its frames and how they are placed and timed. */
export class EffectItemVO implements EffectItemSettings {
  x = 0;
  y = 0;
  anchorCenter = false;
  angle = 0;
  sx = 1;
  sy = 1;
  alpha = 1;
  bm: BlendMode = "normal";
  below = false;
  delay = 0;
  time = 0;
  movex = 0;
  movey = 0;
  follow = false;
  impaleSpeed = 0;
  impaleDis = 0;
  impaleCount = 0;

  constructor(
    readonly ttfs: readonly Texture[] = [],
    settings: Partial<EffectItemSettings> = {},
  ) {
    Object.assign(this, settings);
  }

  get length(): number {
    return this.ttfs.length;
  }

  /** How long the layer shows in each pass. */
  duration(interval: number): number {
    return this.time || this.length * interval;
  }
}
