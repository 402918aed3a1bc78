/*
 * Draws the three backgrounds of the sword screens and the glass ball of the tempering. The
 * backgrounds share one drawing, terrace, and differ only in the colours and seed of their Hour,
 * which terrace also passes on to monument for each great sword. Shapes are listed from far to
 * near, since later ones cover earlier ones.
 */
import { bothSides, chamber, FLOOR, HEIGHT, MIDDLE, WIDTH } from "../../advance/looks/chambers";
import { alpha, darken, lighten, mix } from "../../art/color";
import { halo, horizontal, vertical } from "../../art/gradients";
import { glints, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { mist, range } from "../../art/scenery";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";

interface Hour {
  sky: number;
  glow: number;
  stone: number;
  /**
   * Handed to the mountains, the mist and the glints; the mountains add a suffix to have a seed of
   * their own.
   */
  seed: string;
}

/** One of the great swords that stand in the ground about the terrace. */
function monument(x: number, base: number, height: number, { stone, glow }: Hour, nearness: number): Markup {
  // Nearness runs from 0 to 1. A far sword stays close to the darkened stone, a near one takes on
  // its full colour, and the light around and along it grows stronger as well.
  const color = mix(darken(stone, 0.45), stone, nearness);
  // Half the blade's width. The other widths are multiples of it, so a sword keeps its proportions
  // at any height: one of 390 gets about 21.
  const wide = height * 0.055;
  const fill = horizontal(lighten(color, 0.22), color, darken(color, 0.35));
  // Drawn about its foot at the origin, with the height along negative y, and then moved into
  // place. The blade fills the lower part and the hilt is on top, as the point is in the ground.
  return group(
    { transform: `translate(${x} ${base})` },
    ellipse(0, -height * 0.5, wide * 4, height * 0.55, { fill: halo(glow, 0.3 * nearness) }),
    path(`M${-wide} 0V${-height * 0.68}H${wide}V0Z`, { fill }),
    path(`M0 0V${-height * 0.66}`, { stroke: alpha(glow, 0.35 + 0.5 * nearness), strokeWidth: wide * 0.4 }),
    path(`M${-wide * 3.4} ${-height * 0.74}L0 ${-height * 0.66}L${wide * 3.4} ${-height * 0.74}L0 ${-height * 0.78}Z`, {
      fill,
    }),
    rect(-wide * 0.55, -height, wide * 1.1, height * 0.25, { fill: darken(color, 0.4), rx: 2 }),
    circle(0, -height, wide * 0.95, { fill: color }),
  );
}

/** A terrace above the clouds where great swords stand in a half circle about a seal of light. */
function terrace(hour: Hour): Picture {
  const { sky, glow, stone, seed } = hour;
  // The factor 0.24 flattens the ring so that it seems to lie on the floor: a radius of 212 is
  // only about 51 deep.
  const seal = (radius: number, width: number) =>
    ellipse(MIDDLE, FLOOR + 20, radius, radius * 0.24, { fill: "none", stroke: alpha(glow, 0.7), strokeWidth: width });
  // The ground is painted after the great swords so that it covers their feet where they reach
  // below its edge; drawn earlier, it would leave them standing on top. The seal follows, as it
  // lies on the ground.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(sky, 0.65), [0.45, sky], darken(stone, 0.6)) }),
    circle(MIDDLE, 200, 260, { fill: halo(glow, 0.75) }),
    rays(MIDDLE, 200, 420, glow, 22),
    range(WIDTH, FLOOR - 60, 190, { color: mix(sky, glow, 0.25), seed: `${seed}far`, mist: sky }),
    mist(WIDTH, FLOOR - 90, 90, lighten(sky, 0.35), seed),
    bothSides(
      monument(196, FLOOR - 34, 210, hour, 0.25),
      monument(122, FLOOR - 16, 290, hour, 0.55),
      monument(34, FLOOR + 24, 390, hour, 0.9),
    ),
    path(`M0 ${FLOOR - 26}Q${MIDDLE} ${FLOOR - 70} ${WIDTH} ${FLOOR - 26}V${HEIGHT}H0Z`, {
      fill: vertical(mix(stone, glow, 0.18), darken(stone, 0.5)),
    }),
    ellipse(MIDDLE, FLOOR + 20, 240, 58, { fill: halo(glow, 0.6) }),
    seal(212, 3),
    seal(178, 1.5),
    seal(96, 2),
    times(8, (index) => {
      // Eight dots, 45 degrees apart. Their ellipse of 195 by 47 has the flattening of the rings
      // and runs midway between those of 178 and 212, so a change to either ring should move the
      // dots too.
      const angle = (index * Math.PI) / 4;
      const [x, y] = [MIDDLE + 195 * Math.cos(angle), FLOOR + 20 + 47 * Math.sin(angle)];
      return circle(x, y, 4, { fill: lighten(glow, 0.5) });
    }),
    glints(WIDTH, FLOOR, 26, lighten(glow, 0.4), seed),
  );
}

/** By the names that `swordArt.scene` gives them. */
export const swordScenes = {
  "ns_bg_4.jpg": terrace({ sky: 0x2c5c8c, glow: 0x7fd8ff, stone: 0x52708c, seed: "frost" }),
  "ns_bg_5.jpg": terrace({ sky: 0x3a2a78, glow: 0xb48cff, stone: 0x5c5490, seed: "violet" }),
  "ns_bg_1.jpg": terrace({ sky: 0x7a3a1c, glow: 0xffc860, stone: 0x8a5c3c, seed: "gold" }),
};

const BALL = 104;

/** The glass in which the tempering rises. */
export const temperingBall: Picture = picture(BALL, BALL, () => {
  // With a middle of 52, the golden rim covers the radii from 47 to 51 and the glass ends at 46,
  // which leaves a thin dark line of the first circle between them.
  const middle = BALL / 2;
  return [
    circle(middle, middle, middle - 1, { fill: 0x2a1c10 }),
    circle(middle, middle, middle - 3, {
      fill: "none",
      stroke: horizontal(0xfff0b0, 0xc88c30, 0xffe08c),
      strokeWidth: 4,
    }),
    circle(middle, middle, middle - 6, { fill: vertical(0x1c2c48, 0x0c1420) }),
    ellipse(middle, middle * 0.5, middle * 0.6, middle * 0.28, { fill: alpha(0xffffff, 0.14) }),
  ];
});
