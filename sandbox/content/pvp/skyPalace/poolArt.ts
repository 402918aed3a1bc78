/*
 * Paints a blossoming peach tree over a pool. Shapes are laid from back to front: halo, basin,
 * water and ripples, then the trunk, the crowns, the glowing peaches and the glints. The crowns
 * come from one function mapped over a table, whose index seeds the petals.
 */
import { alpha, darken, lighten, mix } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { glint } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";

const WIDTH = 390;
const HEIGHT = 420;
/**
 * The height of the pool's middle, shared by basin, water and ripples.
 */
const POOL = 352;
const BLOSSOM = 0xf7a8c4;
const JADE = 0x58d8c0;

/** The middles and radii of the boughs' crowns, the hindmost first. */
const CROWNS = [
  [92, 170, 62],
  [296, 172, 64],
  [142, 108, 66],
  [246, 104, 68],
  [196, 74, 58],
  [60, 218, 40],
  [330, 222, 42],
  [194, 158, 74],
] as const;

function crown([x, y, radius]: (typeof CROWNS)[number], index: number): Markup {
  // Each crown has its own seed, so changing one leaves the petals of the others alone. Within a
  // crown the order of draws matters: one more call shifts all that follow.
  const chance = seeded(`crown${index}`);
  const petals = times(26, () => {
    const angle = chance() * Math.PI * 2;
    // The square root spreads petals evenly over the area; a plain draw would crowd them in the
    // middle. A draw of 0.25 lands at half the radius.
    const reach = radius * Math.sqrt(chance());
    const size = 4 + chance() * 7;
    const tint = chance() > 0.5 ? lighten(BLOSSOM, 0.45) : mix(BLOSSOM, 0xe0608c, 0.35);
    // The 0.8 flattens the scatter to match the ellipse below.
    return circle(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach * 0.8, size, { fill: alpha(tint, 0.85) });
  });
  const body = { fill: vertical(lighten(BLOSSOM, 0.2), mix(BLOSSOM, 0xb04878, 0.5)) };
  return [ellipse(x, y, radius, radius * 0.8, body), petals];
}

/**
 * The foot ends at 356, where a translucent ellipse painted later makes it stand in the water.
 */
const TRUNK =
  "M166 356Q188 300 168 250Q150 214 98 190L104 180Q156 196 178 222Q180 176 168 128L180 126Q194 168 196 208Q214 168 250 138L258 146Q226 182 216 224Q246 196 294 188L298 198Q240 214 224 262Q214 306 238 356Z";

/** The tree of the immortals' peaches, and the pool at its foot. */
export const jadeTree: Picture = picture(WIDTH, HEIGHT, () => [
  circle(196, 160, 190, { fill: halo(BLOSSOM, 0.35) }),
  ellipse(196, POOL, 176, 44, { fill: vertical(0xe9efe6, 0x7f948c) }),
  ellipse(196, POOL - 3, 160, 36, { fill: vertical(darken(JADE, 0.35), JADE, lighten(JADE, 0.4)) }),
  times(3, (ring) =>
    ellipse(196, POOL, 150 - ring * 40, 28 - ring * 8, { fill: "none", stroke: alpha(0xffffff, 0.4) }),
  ),
  path(TRUNK, { fill: vertical(0xa87650, 0x5c3822) }),
  ellipse(202, 358, 52, 9, { fill: alpha(lighten(JADE, 0.3), 0.75) }),
  CROWNS.map(crown),
  glow(
    alpha(0xffe0a0, 0.8),
    4,
    [
      [110, 196],
      [188, 214],
      [276, 202],
      [150, 130],
      [242, 128],
      [318, 232],
    ].map(([x = 0, y = 0]) => emblem("peach", x, y, 30, "pink")),
  ),
  times(12, (index) => glint(30 + ((index * 67) % 330), 40 + ((index * 97) % 320), 5, 0xfff0d0)),
]);
