/*
 * Draws one arm out of four crescents, repeats it round the middle and turns the whole between two
 * halos.
 */
import { alpha, shades, WHITE } from "../color";
import { glow } from "../filters";
import { halo } from "../gradients";
import { circle, group, times } from "../svg";
import { animateSquare, type Effect } from "./animate";
import { crescent } from "./crescent";

const ARMS = 3;

/** A turning vortex: a portal, a whirlwind, gathering power. Loops. */
export const swirl: Effect = (tone = "violet", { size = 128, frames = 8 } = {}) => {
  const { light, base } = shades(tone);
  const arm = group(
    { transform: "translate(9)" },
    crescent(34, 10, -70, 95, { fill: alpha(base, 0.8) }),
    crescent(34, 4, -50, 95, { fill: light }),
    crescent(19, 5, 10, 170, { fill: light }),
    crescent(8, 2.5, 60, 230, { fill: WHITE }),
  );
  return animateSquare(size, frames, (time) => {
    // A round turns the arms by only 120 degrees, not 360. As the three are alike, each then
    // stands where the next one began, and the loop closes.
    const arms = times(ARMS, (index) => group({ transform: `rotate(${((index + time) * 360) / ARMS})` }, arm));
    return [circle(0, 0, 48, { fill: halo(base, 0.8) }), glow(base, 4, arms), circle(0, 0, 14, { fill: halo(WHITE) })];
  });
};
