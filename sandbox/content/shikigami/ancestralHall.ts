/*
 * Draws a scene in layers from back to front: background, glow, three rings, an arc of icons, the
 * ground, steps, pillars and glints. `stone` is the rock colour mixed with a little of the light,
 * and the shades are made from these three. The glow, the rings and the icons take their height
 * from `RING`, so changing it moves them together.
 */
import { bothSides, chamber, FLOOR, HEIGHT, MIDDLE, WIDTH } from "../advance/looks/chambers";
import { alpha, darken, lighten, mix } from "../art/color";
import { halo, horizontal, vertical } from "../art/gradients";
import { icon } from "../art/icon";
import { glints } from "../art/ornaments";
import type { Picture } from "../art/picture";
import { circle, ellipse, group, path, rect, times } from "../art/svg";

const SPIRITS = ["fox-head", "eagle-head", "bear-head", "sea-dragon", "stag-head", "wolf-head"];
const RING = { y: 210, radius: 186 };

/** The hall of the companions' ancestors: their spirits round a great seal, between two pillars. */
export function ancestralHall(rock: number, light: number): Picture {
  const stone = mix(rock, light, 0.18);
  const spirits = SPIRITS.map((spirit, index) => () => {
    // The half-step offset keeps the row clear of both ends: the six icons stand at 195, 225 and
    // so on to 345 degrees, where the sine is negative, which puts them above the centre.
    const angle = Math.PI * (1 + (index + 0.5) / SPIRITS.length);
    const [x, y] = [MIDDLE + RING.radius * Math.cos(angle), RING.y + 20 + RING.radius * Math.sin(angle)];
    return [circle(x, y, 34, { fill: halo(light, 0.5) }), icon(spirit, x, y, 40, alpha(lighten(light, 0.4), 0.75))];
  });
  // A block's ledge starts 104 below its top and is 14 thick, so it ends at 118, exactly where the
  // next block begins.
  const pillar = times(3, (index) => () => {
    const y = 110 + 118 * index;
    return [
      rect(8, y, 72, 108, { fill: horizontal(lighten(stone, 0.12), stone, darken(stone, 0.5)), rx: 10 }),
      rect(16, y + 10, 56, 84, { fill: "none", stroke: alpha(light, 0.3), strokeWidth: 2, rx: 8 }),
      rect(2, y + 104, 84, 14, { fill: darken(stone, 0.35), rx: 5 }),
    ];
  });
  const steps = times(3, (index) =>
    ellipse(MIDDLE, FLOOR + 16 - 12 * index, 240 - 40 * index, 44 - 6 * index, {
      fill: vertical(lighten(stone, 0.06 * (index + 1)), darken(stone, 0.3)),
    }),
  );
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(rock, 0.55), [0.55, rock], darken(rock, 0.5)) }),
    circle(MIDDLE, RING.y, 260, { fill: halo(light, 0.55) }),
    times(3, (index) =>
      circle(MIDDLE, RING.y + 20, RING.radius - 34 - 26 * index, {
        fill: "none",
        stroke: alpha(light, 0.5 - 0.12 * index),
        strokeWidth: 3 - index * 0.8,
        strokeDasharray: index === 1 ? "14 9" : undefined,
      }),
    ),
    spirits,
    path(`M0 ${FLOOR - 20}Q${MIDDLE} ${FLOOR - 70} ${WIDTH} ${FLOOR - 20}V${HEIGHT}H0Z`, {
      fill: vertical(mix(rock, stone, 0.6), darken(rock, 0.5)),
    }),
    steps,
    bothSides(() => group({}, pillar)),
    glints(WIDTH, FLOOR, 26, light, "ancestors"),
  );
}
