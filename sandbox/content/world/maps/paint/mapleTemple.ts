/*
 * Describes one theme as data, with a few motifs of its own: a drifting leaf, a gate on steps, a
 * bell and a pair of carp. The painting code in `landscape` reads the object and calls its
 * functions with a loop, and for the ground also with the curves of road and water. Peaks, hills
 * and trees are placed about a base line at y = 0, while the details use the ground's own y, which
 * starts at the horizon. The colour sets at the top are shared between near trees, hedge,
 * stonework and landmark, so a change to one shows in several layers.
 */
import { darken, lighten, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { birds, pagoda } from "../../../art/scenery";
import { circle, path, rect, times } from "../../../art/svg";
import { at, level, type Motif, pick, shifted } from "./brush";
import { crag, orb } from "./distance";
import { boat, gate, pavilion, rock, stoneLantern } from "./landmarks";
import type { Theme } from "./landscape";
import { broadTree, bush, groundShadow, reeds, tuft } from "./plants";

/**
 * Also the last colour of the sky and the mist given to every crag, so that the feet of the
 * mountains fade into the same tone.
 */
const MIST = 0xfdf2d4;
const STONE = { light: 0xe4dcc8, base: 0xb0a698, dark: 0x746a70 };
const MAPLE = { light: 0xffb04a, base: 0xe84a24, dark: 0xa01f2c };
const GINKGO = { light: 0xfff69a, base: 0xfcc62a, dark: 0xce8420 };
const FAR_MAPLE = { light: 0xffd890, base: 0xf49a60, dark: 0xd06a50 };
const BARK = 0x4f3230;
/**
 * Centred on the origin and at most 7 from it, so it turns in place and, at a scale of 1.1, still
 * fits the 16 pixel flake. In path data `3.4.6` is two numbers, 3.4 and 0.6.
 */
const LEAF = "M0-6L1.8-2 6-3 3.4.6 5 4 1 3 0 7-1 3-5 4-3.4.6-6-3-1.8-2Z";

/**
 * SVG applies the scale first and the rotation after it, so each leaf is flattened along its own
 * axis and then turned, which makes it look tilted.
 */
const fallen: Motif = (roll) =>
  path(LEAF, {
    fill: pick(roll, [0xe84a24, 0xfcb62a, 0xc8302c]),
    transform: `rotate(${roll(0, 360)}) scale(${roll(0.6, 1)} ${roll(0.35, 0.6)})`,
  });

/** The temple's gate, at the head of its steps. */
const templeGate: Motif = (roll) => [
  groundShadow(150, 0.4),
  times(5, (index) =>
    rect(index * 5 - 78, -index * 5 - 2, 156 - index * 10, 7, { fill: index % 2 ? STONE.base : STONE.light }),
  ),
  at(0, -22, 1, gate(0x4a3c4c, STONE)(roll)),
];

/** A bronze bell in its frame. */
const bell: Motif = () => [
  groundShadow(70, 0.5),
  path("M-50 2L-40-104M50 2L40-104M-52-104H52", { stroke: 0x7a3c30, strokeWidth: 9, strokeLinecap: "round" }),
  path("M-66-104Q-30-116 0-140Q30-116 66-104Q0-112-66-104Z", { fill: vertical(0x5a4c58, 0x2c2834) }),
  path("M0-102V-90", { stroke: 0xf3c65a, strokeWidth: 4 }),
  path("M-26-20Q-24-84 0-90Q24-84 26-20Q0-12-26-20Z", { fill: horizontal(0x3a6458, 0x8cb49a, 0x4a7868) }),
  path("M-26-32Q0-24 26-32M-23-62Q0-54 23-62", { fill: "none", stroke: 0xf3c65a, strokeWidth: 2.4 }),
  circle(0, -44, 6, { fill: 0xf3c65a }),
];

/** Two carp that circle each other. */
const carpPair: Motif = () => {
  // The outline lies wholly above the origin, from -22 to -5. Turning it by about half a circle
  // therefore carries the second fish to the other side, heading the opposite way.
  const carp = (turn: number, color: number) =>
    path("M-16-14Q-2-22 13-13L24-19Q21-12 24-5L13-10Q-2-5-16-14Z", {
      fill: color,
      transform: `rotate(${turn}) scale(1 .6)`,
    });
  return [carp(-8, 0xff7a3c), carp(168, WHITE)];
};

/** A mountain temple among maples, on a clear day in autumn. */
export const mapleTemple: Theme = {
  name: "maple",
  sky: [0x2f7fd0, [0.42, 0x7fc4ec], [0.74, 0xe4f0e0], [0.94, MIST]],
  heavens: [orb(600, 380, 26, WHITE, 0xfff0c0), birds(300, 430, 22, 0x4a4a60)],
  clouds: [WHITE, 0xe8dcd0],
  mist: MIST,
  peaks: (loop) => [
    ...loop.scatter(6, level(-6), level(-3), crag(210, { rock: 0xa8b4c8, mist: MIST }), [0.7, 1.1]),
    ...loop.scatter(4, level(-2), level(0), crag(230, { rock: 0x8c94b4, mist: MIST }), [0.7, 1]),
  ],
  // Placed by hand across a strip 1280 wide, so each x has to stay within that width. Every crag
  // spreads the same style and adds at most one feature of its own.
  hills(loop) {
    const style = { rock: 0x8c6a70, mist: MIST, trees: { light: 0xffc860, base: 0xf07a38, dark: 0xb83c34 } };
    return [
      loop.put(250, 0, crag(150, { ...style, summit: pagoda(0, 0, 96, 0xa83428) })),
      loop.put(590, 0, crag(200, { ...style, waterfall: true })),
      loop.put(860, 0, crag(110, style)),
      loop.put(1110, 0, crag(170, style)),
    ];
  },
  // Picks the tone anew for each bush and then passes the same dice on to shape it, which mixes
  // two colours along the horizon.
  hedge: (roll) => bush(pick(roll, [FAR_MAPLE, { light: 0xfff0b0, base: 0xf8cc68, dark: 0xd89848 }]))(roll),
  // A larger y stands nearer to the viewer. The strip ends 90 below the base line, so a foot
  // placed lower than that would be cut off. The road's upper edge lies at about 885 - 672 - 82 =
  // 131, well below all of these.
  trees: (loop) => [
    loop.put(60, 56, broadTree(MAPLE, BARK), 1.3),
    loop.put(330, 62, templeGate, 1.05),
    loop.put(510, 50, broadTree(GINKGO, BARK), 1.15),
    loop.put(730, 60, bell),
    loop.put(910, 62, broadTree(MAPLE, BARK), 1.25),
    loop.put(1100, 56, pavilion(0x54485c, STONE), 0.95),
    loop.put(1330, 56, broadTree(GINKGO, BARK), 1.2),
    ...[210, 450, 640, 1220].map((x) => loop.put(x, 72, stoneLantern(STONE))),
    ...[150, 820, 1440].map((x) => loop.put(x, 70, rock(STONE, 0xa8a048), 0.85)),
  ],
  // `at` takes finished markup, so the motifs are called with the dice here. The gate with its
  // steps is 22 + 137 + 35 = 194 high, which at 0.68 comes to about 132, within the 170 allowed.
  landmark: (roll) => [at(-36, -8, 0.56, broadTree(MAPLE, BARK)(roll)), at(18, 0, 0.68, templeGate(roll))],
  soil: { light: 0xf0d884, base: 0xd0a850, dark: 0x9c7440 },
  road: { light: 0xf0e8dc, base: 0xcfc2b4, dark: 0x94847c },
  water: { light: 0xb8ecec, base: 0x58b4cc, dark: 0x2f78a0 },
  grass: [0xa87c34, 0xc89c3c, 0xecc860],
  // Only flat leaves fall on the road; solid things keep to the water and its banks. The insets
  // hold the carp inside the river: with the edges at about 385 and 520 they swim between 437 and
  // 484. The boat's y is read from the shore curve at its own x, so both uses of 1010 must change
  // together.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(130, level(60), shifted(roadTop, 20), fallen),
    ...loop.scatter(50, roadTop, roadBottom, fallen, [0.7, 1]),
    ...loop.scatter(130, roadBottom, shifted(waterBottom, 10), fallen, [1, 1.4]),
    ...loop.scatter(7, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE, 0xa8a048), [0.5, 1]),
    ...loop.scatter(4, shifted(waterTop, -16), shifted(waterTop, -8), bush(MAPLE), [0.7, 0.9]),
    ...loop.scatter(4, shifted(waterTop, 52), shifted(waterBottom, -36), carpPair, [1.1, 1.4]),
    loop.put(1010, waterTop(1010) + 66, boat(0x6a3c34), 0.95),
    ...loop.scatter(9, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0xa8843c, 0xfff0d0)),
  ],
  foreground: {
    bank: 0x8a4a30,
    motif: (roll) => [
      bush({ light: 0xe86a34, base: 0xa83428, dark: 0x6a2430 })(roll),
      tuft(darken(0xa87c34, 0.2), lighten(0xa87c34, 0.1))(roll),
    ],
  },
  flake: picture(16, 16, () => [
    at(8, 8, 1.1, path(LEAF, { fill: 0xf05a2c })),
    circle(8, 8, 3, { fill: halo(0xffc060, 0.6) }),
  ]),
};
