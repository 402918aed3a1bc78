/*
 * Builds a fire from five layered tongues, the large outer ones first and the pale inner ones over
 * them, with embers on top under one common glow. Time enters the tongues only inside sines of
 * whole turns, so the last frame leads back to the first.
 */
import { alpha, mix, shades, WHITE } from "../color";
import { glow } from "../filters";
import { vertical } from "../gradients";
import { circle, type Paint, type Point, polygon, times } from "../svg";
import { animateSquare, type Effect, FULL_TURN, swell } from "./animate";

const STEPS = 24;
const FOOT = 42;
const EMBERS = 6;

/** A flickering fire with rising embers. Loops. */
export const flame: Effect = (tone = "orange", { size = 112, frames = 8 } = {}) => {
  const { light, base, dark } = shades(tone);
  const outer = vertical(mix(base, dark, 0.3), base);
  return animateSquare(size, frames, (time) => {
    const tongue = (lean: number, width: number, height: number, phase: number, fill: Paint) => {
      const tall = height * (1 + 0.09 * Math.sin(FULL_TURN * (time + phase)));
      const edge = (side: number) =>
        times(STEPS + 1, (step): Point => {
          // The power 1.5 packs the steps closer near the foot. Width is zero at both ends, so the
          // two edges meet at foot and tip, and lean is zero at the foot, where all tongues start
          // together.
          const up = (step / STEPS) ** 1.5;
          const sway = 7 * up * Math.sin(FULL_TURN * (up * 0.9 - time + phase));
          return [lean * Math.sqrt(up) + sway + side * width * swell(up ** 0.5) ** 1.15, FOOT - up * tall];
        });
      return polygon([...edge(-1), ...edge(1).reverse()], { fill });
    };
    const ember = (index: number) => {
      // Embers are a sixth of a round apart and have no size when their age wraps.
      const age = (time + index / EMBERS) % 1;
      return circle(Math.sin(index * 2.4) * 27 + Math.sin(age * 6) * 3, 8 - age * 54, 2 * swell(age), { fill: light });
    };
    return glow(
      alpha(base, 0.8),
      6,
      tongue(-25, 13, 54, 0.3, outer),
      tongue(25, 13, 60, 0.65, outer),
      tongue(0, 24, 78, 0, outer),
      tongue(0, 17, 56, 0.1, vertical(mix(base, light, 0.4), light)),
      tongue(0, 9, 31, 0.2, vertical(light, WHITE)),
      times(EMBERS, ember),
    );
  });
};
