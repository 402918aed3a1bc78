/*
 * Describes a scene among the stars as a Theme, built from glowing shapes instead of earthly ones.
 * The galaxy and nebulae are computed once at load; trees, comets and crystals take a roller and
 * vary with it. Several motifs are made in two steps, first given a colour and then called with
 * the roller, which is why colour picks and drawing calls appear chained in the layer functions.
 * Glow is a halo ellipse or circle, mostly laid beneath the solid shape it belongs to.
 */
import { alpha, darken, lighten, mix, WHITE } from "../../../art/color";
import { halo, horizontal, radial, vertical } from "../../../art/gradients";
import { luckyCloud } from "../../../art/ornaments";
import { picture } from "../../../art/picture";
import { pagoda } from "../../../art/scenery";
import { circle, ellipse, path, polar, star, times } from "../../../art/svg";
import { at, dice, level, type Motif, pick, shifted } from "./brush";
import { crag } from "./distance";
import { crystals } from "./landmarks";
import type { Theme } from "./landscape";
import { groundShadow } from "./plants";

const MIST = 0x5a4cc0;
const GOLD = 0xffe08a;
/**
 * Code below indexes this with % 4, so adding or removing a colour means changing those places
 * too.
 */
const GEMS = [0x6ae8ff, 0xff8ae8, 0xa88cff, 0xffd86a] as const;

const glimmer = (size: number, color = WHITE) => [
  circle(0, 0, size * 1.4, { fill: halo(color, 0.6) }),
  star(0, 0, size, size * 0.18, 4, { fill: WHITE }),
];

/**
 * The tail comes first so the glimmer covers its blunt end. Its gradient is fully transparent at
 * the far left tip, x = -120, and strongest at the head.
 */
const comet: Motif = (roll) => [
  path("M0 0L-120-22Q-60 2-6 6Z", { fill: horizontal(alpha(0x8cd8ff, 0), alpha(0xc8f0ff, 0.8)) }),
  at(0, 2, 1, glimmer(roll(7, 11), 0x8cd8ff)),
];

/** A moon of the star sea, half behind a lucky cloud. Its middle is at the origin. */
const moon = (radius: number, color: number) => [
  circle(0, 0, radius * 1.9, { fill: halo(color, 0.55) }),
  circle(0, 0, radius, { fill: radial(WHITE, lighten(color, 0.62), lighten(color, 0.2)) }),
  circle(0, 0, radius * 0.84, { fill: "none", stroke: alpha(WHITE, 0.5), strokeWidth: radius * 0.04 }),
  luckyCloud(
    radius * 0.3,
    radius * 0.66,
    radius * 2.5,
    vertical(WHITE, mix(color, WHITE, 0.55)),
    alpha(darken(color, 0.4), 0.8),
  ),
];

/** A tree of light, whose leaves are stars. */
const starTree =
  (color: number): Motif =>
  (roll) => {
    // Spreads the leaves evenly over a disc: turning 137.5 degrees per leaf avoids visible spokes,
    // and the square root gives equal areas equal numbers. The distance grows from about 9 for the
    // first leaf to about 73 for the last, and the crown is then widened by 1.15.
    const tips = times(34, (index) => {
      const [x, y] = polar(0, -152, Math.sqrt((index + 0.5) / 34) * 74, index * 137.5 + roll(-9, 9));
      return [x * 1.15, y] as const;
    });
    // The stars reuse the leaf positions computed above, so each sits in the middle of a leaf;
    // taking every third of 34 gives 12.
    return [
      groundShadow(70, 0.5),
      ellipse(0, 0, 90, 20, { fill: halo(color, 0.6) }),
      path("M-16 3Q-4-8-7-50Q-10-88-44-124M-6-60Q2-110 0-170M-4-54Q20-96 50-118M14 3Q4-10 5-48", {
        fill: "none",
        stroke: 0xd8ccff,
        strokeWidth: 6,
        strokeLinecap: "round",
      }),
      tips.map(([x, y]) =>
        circle(x, y, roll(12, 22), {
          fill: alpha(pick(roll, [color, lighten(color, 0.35), mix(color, 0x6a5ae0, 0.4)]), 0.8),
        }),
      ),
      tips
        .filter((_, index) => index % 3 === 0)
        .map(([x, y]) => at(x, y, 1, star(0, 0, roll(4, 9), 1.4, 4, { fill: WHITE }))),
    ];
  };

/** An armillary sphere as high as a house. */
const armillary: Motif = () => {
  // One style for three rings that share the longest radius, 66, and so read as circles of a
  // single sphere. They are drawn round the origin and moved up together, so their rotations need
  // no pivot, unlike those in the gate below.
  const ring = { fill: "none", stroke: vertical(0xfff4c0, 0xe0a43c, 0x9c6a2c), strokeWidth: 7 };
  return [
    groundShadow(80, 0.6),
    path("M-50 2Q-30-16-12-20V-52H12V-20Q30-16 50 2Z", { fill: horizontal(0x8c5c28, 0xffdc80, 0xb87c34) }),
    at(0, -112, 1, [
      circle(0, 0, 90, { fill: halo(0xffd86a, 0.45) }),
      ellipse(0, 0, 66, 22, { ...ring, transform: "rotate(24)" }),
      circle(0, 0, 66, ring),
      ellipse(0, 0, 24, 66, { ...ring, transform: "rotate(-18)" }),
      circle(0, 0, 20, { fill: radial(WHITE, 0x8cf0ff, 0x3c7ae0) }),
      glimmer(26, 0x8cf0ff),
    ]),
  ];
};

/** A gate of light that leads nowhere one can see. */
const starGate: Motif = () => [
  groundShadow(90, 0.5),
  ellipse(0, -84, 62, 84, { fill: radial(WHITE, 0x9cf0ff, 0x6a5ae8, 0x2c1c7c) }),
  times(3, (index) =>
    ellipse(0, -84, 50 - index * 14, 68 - index * 18, {
      fill: "none",
      stroke: alpha(WHITE, 0.5),
      strokeWidth: 2,
      transform: `rotate(${index * 14} 0 -84)`,
    }),
  ),
  ellipse(0, -84, 66, 88, { fill: "none", stroke: horizontal(0x9c6a2c, 0xfff0b0, 0xe0a43c), strokeWidth: 11 }),
  times(8, (index) => {
    // A point on the unit circle, stretched by 66 and 88 to land on the golden rim. Gems four
    // apart have the same colour, so opposite ones match.
    const [x, y] = polar(0, 0, 1, index * 45);
    return at(x * 66, -84 + y * 88, 1, circle(0, 0, 7, { fill: GEMS[index % 4] }));
  }),
  path("M-58 2L-40-18H40L58 2Z", { fill: vertical(0xd8ccff, 0x6a5cc0) }),
];

const glitter: Motif = (roll) =>
  at(0, -2, 1, star(0, 0, roll(3, 6), 1, 4, { fill: alpha(pick(roll, [WHITE, 0xbfe8ff, 0xffd8f8]), roll(0.5, 1)) }));

/**
 * Serves just the milky way. Motifs have a parameter of the same name that hides this one, so they
 * don't disturb its sequence.
 */
const roll = dice("galaxy");
const milkyWay = times(240, () => {
  const along = roll(-60, 830);
  // Cubing keeps the sign but crowds stars towards the middle of the band: a roll of 0.5 gives
  // 18.75 instead of 75, while the extremes still reach 150.
  const across = roll(-1, 1) ** 3 * 150;
  return circle(along, 470 - along * 0.42 + across, roll(0.5, 1.8), {
    fill: alpha(pick(roll, [WHITE, 0xffd8f0, 0xc0e8ff]), roll(0.4, 1)),
  });
});
/**
 * Each row is x, y, radius and colour. The turn of -23 degrees follows the slope of the milky way,
 * 0.42, and names the ellipse's own middle as pivot; without it the cloud would swing round the
 * picture's corner.
 */
const nebulae = [
  [120, 420, 260, 0xc84cc8],
  [420, 300, 280, 0x4c6cf0],
  [680, 200, 260, 0xe85ca0],
  [300, 520, 220, 0x3cb0e0],
].map(([x = 0, y = 0, radius = 0, color = 0]) =>
  ellipse(x, y, radius, radius * 0.5, { fill: halo(color, 0.6), transform: `rotate(-23 ${x} ${y})` }),
);

/** The end of the road, among the stars. */
export const starSea: Theme = {
  name: "stars",
  sky: [0x070824, [0.45, 0x18145c], [0.75, 0x35289a], [0.94, MIST]],
  heavens: [nebulae, milkyWay, at(400, 400, 1, moon(50, 0xf08a5c)), at(130, 360, 1, moon(20, 0x5ac8e0))],
  clouds: [0x4c48b8, 0x2c2484],
  drifters: comet,
  mist: MIST,
  peaks: (loop) => loop.scatter(8, level(-40), level(0), crag(150, { rock: 0x4034a4, mist: MIST }), [0.6, 1.2]),
  hills(loop) {
    const style = { rock: 0x2c2480, mist: MIST, trees: { light: 0xd8c8ff, base: 0x9c84f0, dark: 0x5c48b8 } };
    return [
      loop.put(250, 0, crag(130, { ...style, summit: pagoda(0, 0, 110, 0x8c7ae8, 0xfff4c0) })),
      loop.put(620, 0, crag(180, style)),
      loop.put(960, 0, crag(120, { ...style, summit: pagoda(0, 0, 84, 0x8c7ae8, 0xfff4c0) })),
      ...loop.scatter(14, level(-14), level(0), (dice) => at(0, 0, 1.2, crystals(pick(dice, GEMS))(dice)), [0.7, 1.2]),
    ];
  },
  fineFoliage: true,
  // Here dice is the roller passed in, not the imported function. It first picks the colour, then
  // the same roller shapes the crystals.
  hedge: (dice) => at(0, 0, 0.9, crystals(pick(dice, [0x7a6ae8, 0x9c7af0, 0x5a8cf0]))(dice)),
  // The crystals stand in the gaps between the large pieces and lower than them, at y = 70. The
  // fallback 0 is there for the type checker, since index % 4 stays within the four gems.
  trees: (loop) => [
    loop.put(90, 56, starTree(0xff9ce8), 1.15),
    loop.put(340, 60, armillary, 1.05),
    loop.put(560, 54, starTree(0x7ae0ff), 1.05),
    loop.put(760, 60, starGate, 1.15),
    loop.put(980, 56, starTree(0xb89cff), 1.2),
    loop.put(1180, 62, armillary, 0.85),
    loop.put(1370, 56, starTree(GOLD), 1.05),
    ...[210, 450, 660, 880, 1080, 1280, 1470].map((x, index) => loop.put(x, 70, crystals(GEMS[index % 4] ?? 0), 1.3)),
  ],
  landmark: (roll) => [at(-38, -8, 0.5, starTree(0x7ae0ff)(roll)), at(24, 0, 0.9, starGate(roll))],
  soil: { light: 0x7a70e0, base: 0x4c40b0, dark: 0x2a2078 },
  road: { light: 0xe8e0ff, base: 0xb0a8f0, dark: 0x6a5cc8 },
  water: { light: 0x5a48d0, base: 0x20187c, dark: 0x0c0a3c },
  grass: [0xa89cf8],
  sprig: glitter,
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(8, level(92), shifted(roadTop, -10), crystals(0xa88cff), [0.35, 0.5]),
    ...loop.scatter(
      9,
      shifted(roadBottom, 26),
      shifted(waterTop, -16),
      (dice) => crystals(pick(dice, GEMS))(dice),
      [0.5, 0.8],
    ),
    ...loop.scatter(110, shifted(waterTop, 14), shifted(waterBottom, -6), glitter, [0.7, 1.7]),
    ...loop.scatter(5, shifted(waterTop, 50), shifted(waterBottom, -30), (dice) =>
      ellipse(0, 0, 150, 30, { fill: halo(pick(dice, [0xe85ca0, 0x4cb0f0, 0xa85cf0]), 0.7) }),
    ),
  ],
  foreground: { bank: 0x1c1660, motif: (dice) => crystals(pick(dice, [0x5a4cc8, 0x4c6ce0, 0x8c4cc8]))(dice) },
  flake: picture(16, 16, () => [
    circle(8, 8, 8, { fill: halo(0xa8c8ff, 0.7) }),
    star(8, 8, 7, 1.2, 4, { fill: WHITE }),
  ]),
};
