/*
 * Draws a pillar of light whose mask and cross gradient are made once and reused, while width,
 * ripples and motes are worked out anew for each frame. What moves either returns to its start or
 * is invisible when it jumps back, which keeps the loop free of a visible seam.
 */
import { alpha, BLACK, shades, WHITE } from "../color";
import { halo, horizontal, vertical } from "../gradients";
import { glint } from "../ornaments";
import { define, ellipse, group, rect, times } from "../svg";
import { animate, type BoxEffectOptions, type Effect, swell } from "./animate";

const MOTES = 10;

/** A pillar of light on a ring on the ground: a level gained, a teleport, a rare drop. Loops. */
export const beam: Effect<BoxEffectOptions> = (tone = "gold", { width = 96, height = 224, frames = 8 } = {}) => {
  const { light, base } = shades(tone);
  // The ground lies a fifth of the width above the lower edge to leave room for the ring: at 96 by
  // 224, top is -112, ground 92.8 and tall 204.8.
  const [top, ground] = [-height / 2, height / 2 - width * 0.2];
  const tall = ground - top;
  const fade = vertical(BLACK, [0.6, WHITE], [0.95, WHITE], BLACK);
  const mask = define("mask", {}, rect(-width / 2, top, width, tall + 8, { fill: fade }));
  const fill = horizontal(
    alpha(base, 0),
    [0.28, alpha(base, 0.6)],
    [0.44, light],
    [0.5, WHITE],
    [0.56, light],
    [0.72, alpha(base, 0.6)],
    alpha(base, 0),
  );
  return animate(width, height, frames, (time) => {
    const half = width * (0.34 + 0.06 * swell(time));
    const ripple = (age: number) => {
      const radius = width * (0.2 + 0.27 * age);
      return ellipse(0, ground, radius, radius * 0.34, { fill: "none", stroke: alpha(light, 1 - age), strokeWidth: 2 });
    };
    const mote = (index: number) => {
      const age = (time + index / MOTES) % 1;
      // A mote climbs half the pillar from one of three heights, so it gets to 0.9 of it at most.
      // Its size is zero at both ends of its age, which hides the jump.
      const y = ground - tall * (age * 0.5 + (index % 3) * 0.2);
      return glint(Math.sin(index * 2.4) * width * 0.36, y, width * 0.08 * swell(age), base);
    };
    return [
      ellipse(0, ground, width / 2, width * 0.19, { fill: halo(base) }),
      ripple(time),
      ripple((time + 0.5) % 1),
      group({ mask }, rect(-half, top, 2 * half, tall + 8, { fill })),
      times(MOTES, mote),
    ];
  });
};
