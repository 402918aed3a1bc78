import { alpha, mix, shades, WHITE } from "../color";
import { glow } from "../filters";
import { rect, times } from "../svg";
import { animate, type BoxEffectOptions, type Effect } from "./animate";

/** Room for the glow between the border and the picture's edge. */
const MARGIN = 6;
const TAIL_STEPS = 8;

/** Two lights that chase round a box 12 pixels smaller than the picture. A large radius makes it round. Loops. */
export const borderSweep: Effect<BoxEffectOptions & { radius?: number }> = (tone = "gold", options = {}) => {
  const { width = 90, height = width, frames = 10, radius = 10 } = options;
  const { light, base } = shades(tone);
  const [across, down] = [width - 2 * MARGIN, height - 2 * MARGIN];
  const rx = Math.min(radius, across / 2, down / 2);
  const halfway = across + down - (4 - Math.PI) * rx;
  const box = [-across / 2, -down / 2, across, down] as const;
  return animate(width, height, frames, (time) => {
    const streak = (step: number) => {
      const heat = (step + 1) / TAIL_STEPS;
      const length = halfway * (0.66 - 0.62 * heat);
      return rect(...box, {
        rx,
        fill: "none",
        stroke: alpha(heat === 1 ? WHITE : mix(base, light, heat), 0.25 + 0.75 * heat),
        strokeWidth: 1 + 2.4 * heat,
        strokeLinecap: "round",
        strokeDasharray: `${length} ${halfway - length}`,
        strokeDashoffset: length + (1 - time) * halfway,
      });
    };
    return glow(base, 4.5, rect(...box, { rx, fill: "none", stroke: alpha(base, 0.3) }), times(TAIL_STEPS, streak));
  });
};
