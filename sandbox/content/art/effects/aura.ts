import { shades } from "../color";
import { halo } from "../gradients";
import { rays } from "../ornaments";
import { circle } from "../svg";
import { animateSquare, type Effect, swell } from "./animate";

const SHAFTS = 16;

/** A breathing glow with turning rays, to lie behind something precious. Loops. */
export const aura: Effect = (tone = "gold", { size = 128, frames = 10 } = {}) => {
  const { light, base } = shades(tone);
  return animateSquare(size, frames, (time) => [
    circle(0, 0, 43 + 6 * swell(time), { fill: halo(base, 0.85) }),
    // Wide and narrow shafts alternate, so the pattern repeats every second one.
    rays(0, 0, 49, light, SHAFTS, (time * 720) / SHAFTS),
    circle(0, 0, 20 + 5 * swell(time), { fill: halo(light) }),
  ]);
};
