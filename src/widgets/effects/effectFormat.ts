/** What an effect's description holds beside its packed frames. Pure: the content build writes it. */
import type { BlendMode } from "@/engine/display/BlendMode";

/** Effect art faces down unless it says otherwise. */
export const FACING_DOWN = 1;

/** How one layer of an effect is placed and timed. Lengths are design pixels, times milliseconds. */
export interface EffectItemSettings {
  /** From the effect's origin to the frames' top-left corner, or to their middle with `anchorCenter`. */
  x: number;
  y: number;
  anchorCenter: boolean;
  angle: number;
  sx: number;
  sy: number;
  alpha: number;
  bm: BlendMode;
  /** Lies beneath the other layers, or beneath the figure. */
  below: boolean;
  /** How far into a pass the layer appears. */
  delay: number;
  /** How long it shows, repeating its frames; 0 shows them once. */
  time: number;
  /** How far it drifts while it shows. */
  movex: number;
  movey: number;
  /** Asks whoever plays the effect to keep it on its moving target. */
  follow: boolean;
  /** With a speed above 0 the layer is a flying piece, which only projectiles play. */
  impaleSpeed: number;
  impaleDis: number;
  impaleCount: number;
}

interface EffectItemData extends Partial<EffectItemSettings> {
  /** Names of the sheet's frames, in playing order. */
  frames: string[];
}

export interface EffectDescription {
  /** Milliseconds a frame. */
  ftime?: number;
  /** Pixels a step, for a projectile. */
  shootSpeed?: number;
  /** By direction, 1 (down) to 5 (up). Those facing left are mirrored from the right unless given. */
  directions: Record<number, { angle?: number; items: EffectItemData[] }>;
}
