/*
 * Draws a ball of liquid and its surface as two separate looping effects. They share a frame count
 * and a coordinate scale, so they fit together at the same size.
 */
import { alpha, shades, type Tone } from "../../art/color";
import { animateSquare, FULL_TURN, swell } from "../../art/effects/animate";
import { halo, vertical } from "../../art/gradients";
import type { Picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { circle, ellipse, times } from "../../art/svg";

const FRAMES = 12;

/** A ball of glowing liquid with rising bubbles. Loops. */
export function liquidBody(tone: Tone, size: number): Picture[] {
  const { light, base, dark } = shades(tone);
  return animateSquare(size, FRAMES, (time) => {
    // Reseeding in each frame keeps every bubble's column, start and radius; only its age moves
    // it.
    const random = seeded("bubbles");
    const bubble = (index: number) => {
      const age = (time + index / 11) % 1;
      const paint = { fill: alpha(light, 0.25), stroke: light, strokeWidth: 0.6, opacity: swell(age) };
      // A bubble starts at most 28 to the side and 36 down, 45.6 from the centre. With the largest
      // radius of 3.6 it still lies inside the ball of 50.
      return circle((random() - 0.5) * 56, 6 + random() * 30 - age * 40, 1.2 + random() * 2.4, paint);
    };
    return [
      circle(0, 0, 50, { fill: vertical(base, dark) }),
      circle(7 * Math.cos(time * FULL_TURN), 12, 36, { fill: halo(light, 0.5) }),
      times(11, bubble),
    ];
  });
}

/** The liquid's rocking surface, as wide as the ball. Loops. */
export function liquidSurface(tone: Tone, size: number): Picture[] {
  const { light, base } = shades(tone);
  // The ripple widens from nothing and reaches opacity 0 as the loop ends, so its return to the
  // centre does not show.
  return animateSquare(size, FRAMES, (time) => [
    ellipse(0, 0, 49.5, 5, { fill: vertical(light, base), transform: `rotate(${1.5 * Math.sin(time * FULL_TURN)})` }),
    ellipse(0, 0, 44 * time, 4 * time, { fill: "none", stroke: light, strokeWidth: 0.8, opacity: 1 - time }),
  ]);
}
