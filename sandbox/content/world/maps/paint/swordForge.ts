/*
 * Describes a burning valley as a Theme: a volcano behind, giant swords and furnaces in the
 * middle, and molten rock where other scenes have water. Heat is mostly shown by laying a thin
 * bright line or shape over a wider, darker one, so the order inside each motif matters. Sparks
 * are rolled once at load, while swords, cracks and burnt trees vary with the roller they are
 * called with. The theme then places these motifs by hand or scatters them between the road and
 * shore curves.
 */
import { alpha, darken, lighten, mix } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { circle, clipped, ellipse, group, path, rect, times } from "../../../art/svg";
import { at, dice, level, type Motif, shifted } from "./brush";
import { crag } from "./distance";
import { crystals, rock } from "./landmarks";
import type { Theme } from "./landscape";
import { groundShadow } from "./plants";

const MIST = 0xd8542c;
const STONE = { light: 0x8c6a78, base: 0x544458, dark: 0x2c2438 };
const LAVA = 0xff8a2c;
const EMBER = 0xffd05a;

/** A fire mountain in eruption. */
const volcano: Motif = () => {
  // Used both as the filled slope and as the clip for the shadow, so the shadow can't spill past
  // the mountain. The crater's outline repeats the five rim points from -54 to 52; change them
  // together or a gap opens.
  const cone = "M-230 6Q-110-60-54-236L-30-228L-8-240L20-230L52-238Q110-60 240 6Z";
  // Strokes one path twice, the second at 0.4 of the width, for a hot core with darker edges: 9
  // and then 3.6.
  const stream = (d: string, width: number) => [
    path(d, { fill: "none", stroke: 0xff5a1c, strokeWidth: width, strokeLinecap: "round" }),
    path(d, { fill: "none", stroke: EMBER, strokeWidth: width * 0.4, strokeLinecap: "round" }),
  ];
  // The glow reaches down to y = -110, so it has to be painted before the cone that hides its
  // lower half. The streams come last and start inside the glowing crater.
  return [
    ellipse(0, -260, 190, 150, { fill: halo(0xff6a2c, 0.9) }),
    [
      [-30, -290, 44],
      [20, -320, 56],
      [-20, -362, 48],
      [44, -372, 40],
    ].map(([x = 0, y = 0, radius = 0]) => circle(x, y, radius, { fill: vertical(0x54303c, 0xc04c30) })),
    path(cone, { fill: horizontal(0x3a2034, 0x6a3040, 0x8a3c3c) }),
    clipped(path(cone, {}), path("M10-240L40-100L0 10H240V-240Z", { fill: alpha(0x24142a, 0.4) })),
    path("M-54-236L-30-228L-8-240L20-230L52-238L40-214Q0-200-42-214Z", { fill: EMBER }),
    stream("M-14-222Q-30-160-8-120T-40-40T-60 4", 9),
    stream("M22-220Q40-170 30-130T78-30", 7),
    stream("M2-216Q6-190 2-170", 8),
  ];
};

/** A blade as tall as a house, thrust into the ground by someone long gone. */
const buriedSword =
  (height: number, steel: number, light: number): Motif =>
  (roll) => {
    // The top of the handle, negative because up is negative. Guard, grip and pommel are measured
    // from it, so height changes just the blade: at 190 the blade ends at -138 and the grip spans
    // -182 to -144.
    const grip = -height;
    // The sword turns about the origin, where it enters the ground, by up to 13 degrees either
    // way. The mound is outside that group and painted after it, so it stays level and covers the
    // foot of the blade. Two gradient stops at 0.5 make a hard edge, which gives the blade its
    // ridge.
    return [
      groundShadow(46, 0.7),
      ellipse(0, -6, 60, 24, { fill: halo(light, 0.8) }),
      group({ transform: `rotate(${roll(-13, 13)})` }, [
        path(`M-15 4L-13 ${grip + 52}H13L15 4Z`, {
          fill: horizontal(lighten(steel, 0.45), [0.5, steel], [0.5, darken(steel, 0.4)], darken(steel, 0.15)),
        }),
        path(`M0 0V${grip + 56}`, { stroke: light, strokeWidth: 2.6, opacity: 0.9 }),
        path(`M-36 ${grip + 40}Q0 ${grip + 56} 36 ${grip + 40}L30 ${grip + 56}Q0 ${grip + 66}-30 ${grip + 56}Z`, {
          fill: vertical(0xffdf8a, 0xa8642c),
        }),
        rect(-4.5, grip + 8, 9, 38, { rx: 2, fill: horizontal(0x3a2030, 0x8a3c3c) }),
        circle(0, grip + 4, 8, { fill: vertical(0xffdf8a, 0xa8642c) }),
        circle(0, grip + 50, 5, { fill: light }),
      ]),
      path("M-30 4Q-16-12 0-6T30 4Q0 12-30 4Z", { fill: STONE.base }),
    ];
  };

/** The great furnace, about 170 high. */
const furnace: Motif = () => [
  groundShadow(120, 0.7),
  circle(0, -60, 130, { fill: halo(LAVA, 0.7) }),
  path("M-72 2L-60-108Q0-132 60-108L72 2Z", { fill: horizontal(0x2c2034, 0x6a5060, 0x8c6a70) }),
  path("M-34-108L-24-172H24L34-108Z", { fill: horizontal(0x2c2034, 0x5c4858, 0x7c6068) }),
  rect(-30, -178, 60, 10, { rx: 3, fill: 0xb8743c }),
  path("M-34 2V-44Q-30-74 0-76T34-44V2Z", { fill: vertical(0xfff0a0, EMBER, LAVA, 0xd83c1c) }),
  path("M-34 2V-44Q-30-74 0-76T34-44V2", { fill: "none", stroke: 0xc8843c, strokeWidth: 6 }),
  path("M-20 2Q-22-30-8-50Q-6-34 2-28Q4-44 12-54Q26-24 20 2Z", { fill: 0xfff8d0 }),
  [-62, 62].map((x) => circle(x, -88, 4, { fill: 0xe8a84c })),
  path("M-64-92Q0-114 64-92", { fill: "none", stroke: 0xc8843c, strokeWidth: 5 }),
];

/**
 * The halo is painted last on purpose: it tints the hot bar and the top of the anvil.
 */
const anvil: Motif = () => [
  groundShadow(44, 0.6),
  path("M-20 0L-14-16H14L20 0Z", { fill: 0x6a4438 }),
  path("M-12-16L-9-28H-30Q-46-30-52-38H36V-28H10L13-16Z", { fill: vertical(0xa8a0b4, 0x4c4458) }),
  path("M-34-41L24-46", { stroke: EMBER, strokeWidth: 5, strokeLinecap: "round" }),
  circle(-4, -44, 30, { fill: halo(LAVA, 0.8) }),
];

/** A burnt tree whose heart still glows. */
const cinderTree: Motif = (roll) => {
  // Just the sign of the roll counts: half of the range mirrors the tree, and nothing else about
  // it varies.
  const flip = roll(-1, 1) < 0 ? -1 : 1;
  // The limbs start at heights of 60 to 74 on the trunk or branch off one another; the trunk,
  // painted next, reaches 80 and hides those lower ends.
  const limbs = "M0-60Q-26-90-50-122M-26-94L-60-92M2-74Q30-100 40-150M24-106L62-124M0-60Q-6-120-8-168M-7-122L14-142";
  return [
    groundShadow(60, 0.6),
    group({ transform: `scale(${flip} 1)` }, [
      path(limbs, { fill: "none", stroke: 0x2c1c2c, strokeWidth: 7, strokeLinecap: "round" }),
      path("M-18 3Q-6-8-10-34Q-12-56-5-80H7Q4-50 9-28Q12-8 20 3Z", { fill: horizontal(0x1c1420, 0x4a2c34) }),
      path("M-2-10Q-6-30 0-46T0-74", { fill: "none", stroke: LAVA, strokeWidth: 2.6 }),
    ]),
  ];
};

const crack: Motif = (roll) => {
  // Built once so that both strokes follow the same line; rolling again for the second would pull
  // the core away from its glow. The middle points are fixed and just the two ends move, so rolls
  // of 30 and 1 start the line at -30, 1.
  const d = `M${-roll(24, 40)} ${roll(-3, 3)}L-12-3L-4 4L9-2L${roll(20, 40)} ${roll(-4, 4)}M-4 4L2 11`;
  return [
    path(d, { fill: "none", stroke: alpha(0xff5a1c, 0.45), strokeWidth: 7, strokeLinecap: "round" }),
    path(d, { fill: "none", stroke: EMBER, strokeWidth: 1.8, strokeLinecap: "round" }),
  ];
};

/**
 * Three triangles side by side, with bases from -11 to -3, -4 to 4 and 3 to 11. The overlap of 1
 * leaves no gap between them.
 */
const shard: Motif = (roll) =>
  times(3, (index) =>
    path(`M${index * 7 - 11} 0L${index * 8 - 9 + roll(-3, 3)} ${-roll(6, 13)}L${index * 7 - 3} 0Z`, {
      fill: index % 2 ? 0x6a5260 : 0x3a2c40,
    }),
  );

const sparkRoll = dice("sparks");
const sparks = times(70, () =>
  circle(sparkRoll(0, 768), sparkRoll(120, 640), sparkRoll(0.8, 2.2), { fill: alpha(EMBER, sparkRoll(0.4, 1)) }),
);

/** The valley where the swords of the immortals were forged, under a burning mountain. */
export const swordForge: Theme = {
  name: "forge",
  sky: [0x1a0f26, [0.38, 0x4a1830], [0.7, 0xa8302c], [0.94, MIST]],
  heavens: sparks,
  clouds: [0x6a3040, 0x2c1830],
  mist: MIST,
  // Motif heights are in units before scaling, so the volcano at scale 1 keeps its full rim height
  // of about 240.
  peaks: (loop) => [
    loop.put(340, -2, volcano, 1),
    ...loop.scatter(6, level(-4), level(0), crag(120, { rock: 0x6a2c3c, mist: MIST }), [0.7, 1.1]),
  ],
  hills: (loop) => [
    ...loop.scatter(5, level(-6), level(0), crag(120, { rock: 0x3a1c34, mist: MIST }), [0.7, 1.2]),
    ...[150, 560, 900, 1150].map((x) => loop.put(x, -8, buriedSword(190, 0x6a4858, 0xff7a3c), 0.75)),
  ],
  hedge: (roll) => rock({ light: 0x6a4454, base: 0x44303e, dark: 0x241a2c })(roll),
  // Scale multiplies a sword's own height: the first stands 260 * 1.15 = 299 high. The plain rocks
  // at y = 72 are the lowest row here.
  trees: (loop) => [
    loop.put(120, 58, buriedSword(260, 0x9c98b4, 0xff8a3c), 1.15),
    loop.put(230, 50, buriedSword(190, 0x7c88a8, 0x6ae0ff), 0.95),
    loop.put(420, 60, furnace, 1.05),
    loop.put(530, 70, anvil),
    loop.put(690, 54, cinderTree, 1.15),
    loop.put(840, 60, buriedSword(240, 0xb08a70, 0xffd05a), 1.05),
    loop.put(960, 50, buriedSword(170, 0x8c80a0, 0xff5a5a)),
    loop.put(1120, 58, cinderTree, 1.3),
    loop.put(1270, 64, furnace, 0.8),
    loop.put(1420, 56, buriedSword(210, 0x98a0b8, 0xc07aff)),
    ...[320, 620, 1040, 1360].map((x) => loop.put(x, 72, rock(STONE), 0.95)),
  ],
  // The furnace follows the sword, so it covers the blade where they overlap. The two scales bring
  // them close in height, about 143 and 151.
  landmark: (roll) => [at(62, 0, 0.62, buriedSword(230, 0x9c98b4, 0xff8a3c)(roll)), at(-14, 0, 0.85, furnace(roll))],
  soil: { light: 0x7a5260, base: 0x553c50, dark: 0x33243c },
  road: { light: 0xb89088, base: 0x8a6468, dark: 0x4a3444 },
  water: { light: 0xfff08a, base: 0xff8c24, dark: 0xc8301c },
  grass: [0x4a3448],
  sprig: shard,
  // Thirty glows crowd a strip 6 high just below the upper shore and merge into a bright edge. The
  // dark plates start 40 below that shore; each rolls its width, height and then its colour.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(10, level(92), shifted(roadTop, -12), crack, [0.6, 0.9]),
    ...loop.scatter(18, shifted(roadBottom, 22), shifted(waterTop, -20), crack, [0.7, 1.2]),
    ...loop.scatter(30, shifted(waterTop, 8), shifted(waterTop, 14), () =>
      ellipse(0, 0, 60, 20, { fill: halo(0xfff0a0, 0.5) }),
    ),
    ...loop.scatter(8, shifted(waterTop, 0), shifted(waterTop, 12), rock(STONE), [0.6, 1.1]),
    ...loop.scatter(4, shifted(waterTop, -20), shifted(waterTop, -10), crystals(0xff7a3c), [0.7, 1.1]),
    ...loop.scatter(14, shifted(waterTop, 40), shifted(waterBottom, -18), (roll) =>
      ellipse(0, 0, roll(14, 44), roll(4, 9), { fill: mix(0x4a2430, 0x8a3424, roll(0, 1)) }),
    ),
  ],
  foreground: { bank: 0x241828, motif: rock({ light: 0x5c3c4c, base: 0x33222f, dark: 0x1c1220 }) },
  flake: picture(12, 12, () => [circle(6, 6, 6, { fill: halo(0xff7a2c, 0.9) }), circle(6, 6, 1.9, { fill: 0xfff0b0 })]),
};
