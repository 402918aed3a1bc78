import type { Tone } from "../color";
import { atResolution, type Picture, picture } from "../picture";
import { group, type Markup, times } from "../svg";

export interface EffectOptions {
  size?: number;
  frames?: number;
}

export interface BoxEffectOptions {
  width?: number;
  height?: number;
  frames?: number;
}

export type Effect<Options = EffectOptions> = (tone?: Tone, options?: Options) => Picture[];

export const FULL_TURN = 2 * Math.PI;

/** The frames of an effect. `draw` has the origin in the middle and gets the time, from 0 up to but not including 1. */
export function animate(width: number, height: number, frames: number, draw: (time: number) => Markup): Picture[] {
  const transform = `translate(${width / 2} ${height / 2})`;
  return times(frames, (index) =>
    atResolution(
      picture(width, height, () => group({ transform }, draw(index / frames))),
      1,
    ),
  );
}

/** As `animate`, for a square effect drawn from -50 to 50 on both axes whatever its size. */
export function animateSquare(size: number, frames: number, draw: (time: number) => Markup): Picture[] {
  return animate(size, size, frames, (time) => group({ transform: `scale(${size / 100})` }, draw(time)));
}

/** Rises from 0 to 1 and falls back as the time goes from 0 to 1. */
export function swell(time: number): number {
  return Math.sin(Math.PI * time);
}

export function easeOut(time: number): number {
  return 1 - (1 - time) ** 3;
}
