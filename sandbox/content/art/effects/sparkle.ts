import { shades } from "../color";
import { glint } from "../ornaments";
import { polar, times } from "../svg";
import { animateSquare, type Effect, swell } from "./animate";

const GLINTS = 9;
/** Steps of this angle spread points evenly without ever lining them up. */
const GOLDEN_ANGLE = 137.5;

/** Glints that twinkle in turn. Loops. */
export const sparkle: Effect = (tone = "gold", { size = 80, frames = 10 } = {}) =>
  animateSquare(size, frames, (time) =>
    times(GLINTS, (index) => {
      const age = (time + (index * 4) / GLINTS) % 1;
      const [x, y] = polar(0, 0, 20 + (20 * index) / GLINTS, index * GOLDEN_ANGLE);
      return glint(x, y + 3 - age * 6, swell(age) ** 2 * (19 - index), shades(tone).base);
    }),
  );
