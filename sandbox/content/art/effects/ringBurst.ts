/*
 * Layers a ring, a shrinking flash, sparks and a glint, all driven by how far the burst has
 * reached and how much of it is left.
 */
import { alpha, shades } from "../color";
import { halo, radial } from "../gradients";
import { glint } from "../ornaments";
import { seeded } from "../seeded";
import { circle, group, polar, polygon, times } from "../svg";
import { animateSquare, type Effect, easeOut } from "./animate";

const SPARKS = 14;

/** A flash, a widening ring and flying sparks: a hit, an upgrade. Plays once. */
export const ringBurst: Effect = (tone = "gold", { size = 160, frames = 8 } = {}) => {
  const { light, base } = shades(tone);
  const wave = radial([0.55, alpha(base, 0)], [0.84, alpha(base, 0.7)], [0.92, light], alpha(base, 0));
  return animateSquare(size, frames, (time) => {
    const reach = 12 + 36 * easeOut(time);
    const left = 1 - time;
    // Seeded afresh in each frame, or the sparks would change direction from one to the next.
    const random = seeded("burst");
    const spark = (index: number) => {
      // The random part stays below 0.8 of a spark's own sector of about 25.7 degrees, which keeps
      // the sparks in order. The cap of 49 holds the tips inside the square.
      const [angle, tip] = [((index + random() * 0.8) * 360) / SPARKS, Math.min(49, reach * (0.8 + random() * 0.5))];
      const side = (turn: number) => polar(0, 0, tip * 0.8, angle + turn * left);
      return polygon([polar(0, 0, tip * time * 0.9, angle), side(-3), polar(0, 0, tip, angle), side(3)], {});
    };
    return group(
      { opacity: 1 - time ** 2 },
      circle(0, 0, reach * 0.9, { fill: wave }),
      circle(0, 0, 36 * left, { fill: halo(base) }),
      group({ fill: light }, times(SPARKS, spark)),
      glint(0, 0, 40 * left ** 2, base),
    );
  });
};
