/*
 * Moves one ready-drawn glowing arrow to and fro.
 */
import { shades, type Tone } from "../color";
import { glow } from "../filters";
import { metal } from "../gradients";
import type { Picture } from "../picture";
import { group, path } from "../svg";
import { animateSquare, swell } from "./animate";

const FRAMES = 8;
const ARROW = "M-26 0L2-26V-11H30V11H2V26Z";

/** An arrow that points left, and keeps nudging that way. Loops. */
export function nudgingArrow(tone: Tone, size: number): Picture[] {
  const { base, dark } = shades(tone);
  const arrow = glow(base, 4, path(ARROW, { fill: metal(tone), stroke: dark, strokeWidth: 3 }));
  // The arrow starts 7 right of the middle, is 11 left of it at half time and comes back, so the
  // round closes.
  return animateSquare(size, FRAMES, (time) => group({ transform: `translate(${7 - 18 * swell(time)} 0)` }, arrow));
}
