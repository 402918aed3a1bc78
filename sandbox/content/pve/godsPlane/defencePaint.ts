/*
 * Paints the backdrop of the defence map as one square picture, in the same 1280-unit coordinates
 * that `DEFENCE_FIELD` gives. The small functions each return markup for one kind of object, and
 * `paintDefence` stacks their results from back to front: sky, marble slab, terraces, palace,
 * road, rift, daises, braziers, clouds. That order matters, since later shapes cover earlier ones.
 * The road, tiers and standing points come from the field, so moving them there moves the painting
 * too.
 */
import { alpha, darken, mix, WHITE } from "../../art/color";
import { halo, horizontal, vertical } from "../../art/gradients";
import { icon } from "../../art/icon";
import { glints, luckyCloud, rays } from "../../art/ornaments";
import { atResolution, type Picture, picture } from "../../art/picture";
import { eaves } from "../../art/places/parts";
import { seeded } from "../../art/seeded";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";
import { DEFENCE_FIELD } from "./defenceField";
import { SIGNS } from "./signs";

const MARBLE = { light: 0xf7f1ff, base: 0xcdc2e8, dark: 0x7c6cb0 };
const GILT = 0xe6b44c;
const ROOF = { tiles: 0x3f86a8, gilt: GILT };
/**
 * `road` is a ready SVG path string, and `points` is keyed by sign number from 1.
 */
const { side, middle, road, tiers, points, athena, rift } = DEFENCE_FIELD;
/**
 * These are the edges of the marble, 320 and 960, not the turns of the road, which lie at 404 and
 * 876. With its widest stroke of 82 the road reaches 363 and 917, so 43 units of marble stay free
 * on either side.
 */
const [LEFT, RIGHT] = [middle - 320, middle + 320];

/**
 * The highlight sits at 30% of the width and both rims are dark, so a flat rectangle reads as a
 * round column.
 */
const rounded = horizontal(MARBLE.dark, [0.3, MARBLE.light], MARBLE.base, MARBLE.dark);

/**
 * `foot` is the ground line and the shaft rises from it. The base and the capital are wider than
 * the shaft and come after it, to hide its ends.
 */
function pillar(x: number, foot: number, height: number, width = 20): Markup {
  return [
    ellipse(x, foot + 2, width, 6, { fill: alpha(0x2a2050, 0.35) }),
    rect(x - width / 2, foot - height, width, height, { fill: rounded }),
    rect(x - width * 0.75, foot - 8, width * 1.5, 9, { rx: 2, fill: MARBLE.light, stroke: MARBLE.dark }),
    rect(x - width * 0.8, foot - height - 7, width * 1.6, 9, { rx: 3, fill: GILT, stroke: darken(GILT, 0.4) }),
  ];
}

/** Athena's palace, which the road leads up to. */
function palace(): Markup {
  const [x, foot] = [athena.x, athena.y - 14];
  // Paint order builds the depth: glow and rays, steps, dark hall, light in the doorway, then the
  // pillars and roofs. The pillars leave their widest gap in the middle, from -46 to 46, so that
  // the light shows between them.
  return [
    circle(x, foot - 70, 210, { fill: halo(0xffe6a8, 0.75) }),
    rays(x, foot - 70, 230, 0xffeec4, 20),
    times(3, (step) =>
      rect(x - 150 - step * 12, foot - 8 + step * 9, 300 + step * 24, 10, {
        rx: 3,
        fill: vertical(MARBLE.light, MARBLE.base),
        stroke: alpha(MARBLE.dark, 0.6),
      }),
    ),
    rect(x - 118, foot - 92, 236, 86, { fill: vertical(0x3a2c74, 0x6a4fb0) }),
    circle(x, foot - 44, 46, { fill: halo(0xffe6a8, 0.9) }),
    [-132, -88, -46, 46, 88, 132].map((shift) => pillar(x + shift, foot - 6, 86, 18)),
    rect(x - 152, foot - 112, 304, 18, { fill: vertical(MARBLE.light, MARBLE.base), stroke: MARBLE.dark }),
    eaves(x, foot - 96, 196, 44, ROOF),
    rect(x - 84, foot - 152, 168, 16, { fill: vertical(0x3a2c74, 0x6a4fb0), stroke: GILT }),
    eaves(x, foot - 148, 134, 48, ROOF),
  ];
}

/** Steps up to the next tier, under the road above. */
function terrace(top: number): Markup {
  // The road's widest stroke reaches 41 units below its tier, so the riser begins just under it:
  // for the tier at 790 it starts at 832.
  const edge = top + 42;
  return [
    rect(LEFT, edge, RIGHT - LEFT, 20, { fill: vertical(MARBLE.dark, darken(MARBLE.dark, 0.35)) }),
    rect(LEFT, edge - 3, RIGHT - LEFT, 5, { fill: MARBLE.light }),
    times(16, (index) => rect(LEFT + 12 + index * 40, edge + 6, 22, 8, { rx: 3, fill: alpha(GILT, 0.55) })),
  ];
}

/**
 * The icon is drawn around the origin and only then moved and squashed to 42% of its height, so it
 * lies flat on the disc: 44 units become about 18, within the inner ring's 27.
 */
function dais({ x, y }: { x: number; y: number }, sign: string): Markup {
  return [
    ellipse(x, y + 5, 46, 19, { fill: alpha(0x2a2050, 0.3) }),
    ellipse(x, y, 46, 19, { fill: vertical(MARBLE.light, MARBLE.base), stroke: GILT, strokeWidth: 2.5 }),
    ellipse(x, y, 35, 13.5, { fill: "none", stroke: alpha(GILT, 0.6), strokeWidth: 1.5 }),
    group({ transform: `translate(${x} ${y}) scale(1 .42)` }, icon(sign, 0, 0, 44, alpha(0x7a5cd0, 0.5))),
  ];
}

/**
 * `y` is the ground; the bowl's rim is 36 above it and the tip of the flame 62.
 */
function brazier(x: number, y: number): Markup {
  return [
    ellipse(x, y + 1, 18, 6, { fill: alpha(0x2a2050, 0.35) }),
    path(`M${x - 4} ${y}L${x - 3} ${y - 26}H${x + 3}L${x + 4} ${y}Z`, { fill: darken(GILT, 0.4) }),
    path(`M${x - 15} ${y - 36}Q${x} ${y - 18} ${x + 15} ${y - 36}Z`, { fill: GILT, stroke: darken(GILT, 0.45) }),
    circle(x, y - 46, 40, { fill: halo(0xffb45a, 0.7) }),
    path(`M${x - 10} ${y - 36}Q${x - 9} ${y - 52} ${x} ${y - 62}Q${x + 9} ${y - 52} ${x + 10} ${y - 36}Z`, {
      fill: vertical(0xfff0b0, 0xff8a3c),
    }),
  ];
}

/** The rift that the monsters climb out of. Its whirl is an effect of its own. */
function abyss(): Markup {
  const { x, y } = rift;
  // The crystals grow taller by 8 with each index and lean left and right in turn, so the four do
  // not look alike.
  return [
    ellipse(x, y, 92, 48, { fill: halo(0x6a2cc0, 0.95) }),
    ellipse(x, y, 62, 30, { fill: 0x140a2c, stroke: 0xa06af0, strokeWidth: 3 }),
    [-58, -34, 40, 62].map((shift, index) =>
      path(
        `M${x + shift - 8} ${y + 12}L${x + shift + (index % 2 ? 6 : -6)} ${y - 34 - 8 * index}L${x + shift + 9} ${y + 10}Z`,
        {
          fill: vertical(0xc89aff, 0x3a1c74),
        },
      ),
    ),
  ];
}

/** A marble stair among the stars: four tiers, up which the road winds to Athena's palace. */
export function paintDefence(): Picture {
  const random = seeded("athena defence");
  // Shared stroke style for joints and road. Spread it first, so that later keys can override it:
  // the paving dashes set a butt cap, because round caps on a 40-wide stroke would fill the
  // 26-unit gaps.
  const line = { fill: "none", strokeLinecap: "round", strokeLinejoin: "round" };
  const cloudAt = (x: number, y: number, span: number) =>
    luckyCloud(x, y, span, vertical(mix(0xffe0c8, WHITE, 0.5), 0xb49ae0), alpha(0x7c6cb0, 0.5));
  // The side clouds are built before the picture, so they draw from `random` ahead of the clouds
  // at the bottom. A draw added here shifts those that follow.
  const edges = times(34, (index) => {
    const y = 300 + (index / 34) * (side - 300);
    const atLeft = index % 2 === 0;
    // Clouds alternate between the sides, at least 90 units off the marble: centres fall between
    // 140 and 230 on the left, 1050 and 1140 on the right.
    const x = atLeft ? LEFT - 90 - 90 * random() : RIGHT + 90 + 90 * random();
    return cloudAt(x, y, (atLeft ? 1 : -1) * (120 + 110 * random()));
  });
  const top = athena.y - 30;
  // The road is one path stroked again and again, each time narrower, so every layer leaves a rim
  // of the one below: 72 over 66 shows 3 units of gilt on each side. The rift comes after it and
  // covers its start. `points` has whole-number keys, which `Object.values` lists in rising order,
  // so index 0 is sign 1 and matches `SIGNS[0]`.
  const drawing = picture(side, side, () => [
    rect(0, 0, side, side, { fill: vertical(0x14123c, [0.3, 0x4a3488], [0.62, 0xa06ab4], 0xf0b48c) }),
    glints(side, 620, 160, 0xfff0d0, "athena night"),
    cloudAt(430, 250, 230),
    cloudAt(860, 230, -250),
    rect(LEFT, top, RIGHT - LEFT, side - top, { fill: vertical(0xe6dcf8, [0.5, 0xc4b4e4], 0x9a88c8) }),
    times(30, (index) =>
      path(`M${LEFT} ${top + 34 * index}H${RIGHT}`, { ...line, stroke: alpha(MARBLE.dark, 0.16), strokeWidth: 1.5 }),
    ),
    times(12, (index) =>
      path(`M${LEFT + 56 * index} ${top}V${side}`, { ...line, stroke: alpha(MARBLE.dark, 0.12), strokeWidth: 1.5 }),
    ),
    tiers.slice(1).map(terrace),
    palace(),
    path(road, { ...line, stroke: alpha(0x2a2050, 0.3), strokeWidth: 82 }),
    path(road, { ...line, stroke: GILT, strokeWidth: 72 }),
    path(road, { ...line, stroke: 0xa88a6c, strokeWidth: 66 }),
    path(road, { ...line, stroke: 0xdcc6a0, strokeWidth: 58 }),
    path(road, {
      ...line,
      stroke: alpha(0x9a7a54, 0.4),
      strokeWidth: 40,
      strokeDasharray: "2 26",
      strokeLinecap: "butt",
    }),
    path(road, { ...line, stroke: alpha(WHITE, 0.5), strokeWidth: 2, strokeDasharray: "1 14" }),
    abyss(),
    Object.values(points).map((point, index) => dais(point, SIGNS[index]?.icon ?? "aries")),
    tiers.slice(0, 3).flatMap((tier) => [brazier(LEFT + 18, tier - 60), brazier(RIGHT - 18, tier - 100)]),
    edges,
    times(9, (index) => cloudAt(60 + index * 150, side - 60 + 30 * random(), (index % 2 ? 1 : -1) * 260)),
  ]);
  return atResolution(drawing, 1.25);
}
