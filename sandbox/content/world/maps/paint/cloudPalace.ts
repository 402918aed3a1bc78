/*
 * Paints the heavenly court from a few motifs of its own and from shared ones such as gates and
 * pavilions. One `billow` of cloud stands in at many scales for what other lands make of hills,
 * hedges, grass and water plants. The motifs are functions of the dice, drawn when the theme's
 * functions place them on the loop, and the loop then orders them by `y`. Several shapes rely on a
 * cloud in front to hide their lower end, so the heights of isles and clouds belong together.
 */
import { alpha, lighten, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { birds, pagoda, pine } from "../../../art/scenery";
import { circle, ellipse, group, path, rect, times } from "../../../art/svg";
import { at, level, type Motif, shifted } from "./brush";
import { cloud, orb } from "./distance";
import { crystals, gate, pavilion, stoneLantern } from "./landmarks";
import type { Theme } from "./landscape";
import { broadTree, groundShadow } from "./plants";

const MIST = 0xfff8ec;
const JADE = { light: WHITE, base: 0xe4ecf2, dark: 0xa8bcd4 };
/**
 * Serves the dragon and its column, the lamps by the road and also the leaves of the second broad
 * tree, so a new tone here shows in all of them.
 */
const GILT = { light: 0xfff2b0, base: 0xf2bc48, dark: 0xb87a2c };
const BLOSSOM = { light: WHITE, base: 0xc8dcff, dark: 0x8ca4e0 };
const billow = cloud(WHITE, 0xd4e0f4);

/** An island in the air with a hall on it, about 170 high. */
const isle =
  (color: number, tower: number): Motif =>
  (roll) => {
    // Half the width of the island's top; the other widths are shares of it, so that pines and
    // waterfall stay on the grass. With 80, the top runs from -80 to 80 at a height of 70, the
    // pines stand at 48 and -44, and the water starts at -40. The rock's tip is rolled apart from
    // this and hangs 4 to 20 below the origin.
    const half = roll(64, 92);
    return [
      path(
        `M${-half} -70L${-half * 0.6} -40L${-half * 0.4} -46L-8 ${roll(4, 20)}L${half * 0.3} -36L${half * 0.55} -30L${half} -70Z`,
        {
          fill: vertical(color, alpha(lighten(color, 0.5), 0.7)),
        },
      ),
      ellipse(0, -70, half, 13, { fill: vertical(0xc4ec9c, 0x6cbc84) }),
      pagoda(0, -70, tower, 0xd8983c, 0xfffbe0),
      pine(half * 0.6, -68, 40, 0x4a9c84),
      pine(-half * 0.55, -68, -32, 0x5aac8c),
      path(`M${-half * 0.5} -62l4 54h6l-3-54Z`, { fill: vertical(WHITE, alpha(WHITE, 0)) }),
    ];
  };

/** A white column round which a golden dragon winds, about 180 high. */
const dragonColumn: Motif = () => [
  groundShadow(46, 0.35),
  rect(-26, -14, 52, 16, { rx: 2, fill: horizontal(JADE.dark, JADE.light) }),
  rect(-13, -170, 26, 158, { fill: horizontal(0xb4c4dc, WHITE, 0xd0dcec) }),
  times(5, (index) =>
    path(`M-15 ${-26 - index * 28}Q2 ${-22 - index * 28} 16 ${-42 - index * 28}`, {
      fill: "none",
      stroke: index % 2 ? GILT.base : GILT.dark,
      strokeWidth: 8,
      strokeLinecap: "round",
    }),
  ),
  path("M14-154Q34-160 40-178L32-174 30-184 22-176Q8-176 6-162Z", { fill: vertical(GILT.light, GILT.base) }),
  rect(-22, -182, 44, 13, { rx: 2, fill: horizontal(GILT.dark, GILT.light, GILT.base) }),
  circle(0, -194, 10, { fill: halo(0xfff0a0, 1) }),
  circle(0, -192, 8, { fill: vertical(WHITE, 0x9cd8f0) }),
];

/**
 * Seven posts, 24 apart, fill the rail: the first starts at -76 and the last ends at 75, just
 * short of the rail's end at 76. Each knob sits 3.5 further right than its post's edge, which is
 * the middle of a post 7 wide. The upper rail comes last so that it crosses in front of the posts.
 */
const balustrade: Motif = () => [
  rect(-76, -8, 152, 9, { fill: vertical(JADE.light, JADE.dark) }),
  times(7, (index) => [
    rect(index * 24 - 76, -34, 7, 30, { rx: 1.5, fill: horizontal(JADE.dark, JADE.light) }),
    circle(index * 24 - 72.5, -37, 4.4, { fill: JADE.light, stroke: JADE.dark }),
  ]),
  rect(-76, -27, 152, 5, { fill: JADE.light }),
];

/** A crane on one leg. */
const crane: Motif = (roll) => [
  groundShadow(26, 0.3),
  group({ transform: `scale(${roll(-1, 1) < 0 ? -1 : 1} 1)` }, [
    path("M0 0V-26M0-14L6-8L2-4", { fill: "none", stroke: 0x4a4a5c, strokeWidth: 2 }),
    path("M-26-30Q-12-46 8-42Q16-40 14-32Q4-20-10-24Q-24-20-30-22Z", {
      fill: vertical(WHITE, 0xa8c0e4),
      stroke: 0x6c7ca8,
      strokeWidth: 1.2,
    }),
    path("M-32-20Q-22-32-8-28Q-18-20-32-20Z", { fill: 0x34344c }),
    path("M10-36Q22-46 18-62", { fill: "none", stroke: 0x34344c, strokeWidth: 4, strokeLinecap: "round" }),
    path("M14-62Q18-70 26-64L38-62 25-60Q16-56 14-62Z", { fill: WHITE, stroke: 0x6c7ca8 }),
    path("M15-65Q20-70 24-66Z", { fill: 0xe8384a }),
  ]),
];

/**
 * The scale rolled here multiplies with the one given by `scatter`. In `details`, 0.16 to 0.3
 * times 1.4 to 2 makes a cloud between 0.22 and 0.6 of its full size.
 */
const wisp: Motif = (roll) => at(0, 4, roll(0.16, 0.3), billow(roll));

/** The court of heaven, on a floor of clouds. */
export const cloudPalace: Theme = {
  name: "palace",
  sky: [0x5a9cf0, [0.4, 0xa4d0fc], [0.7, 0xffe8d0], [0.92, MIST]],
  heavens: [
    times(9, (index) =>
      path("M0 0L-26-620H26Z", {
        fill: vertical(alpha(0xfff4c0, 0), alpha(0xfff4c0, 0.34)),
        transform: `translate(330 470) rotate(${index * 40})`,
      }),
    ),
    orb(330, 470, 40, WHITE, 0xffe890),
    birds(520, 360, 20, 0x8c7ca0),
  ],
  clouds: [WHITE, 0xf0d4dc],
  mist: MIST,
  // The isles hang 30 to 120 above the horizon while the billows lie within 14 of it. Having the
  // greater `y`, the clouds are painted later and drift in front of the isles.
  peaks: (loop) => [
    ...loop.scatter(5, level(-120), level(-30), isle(0xa8b0dc, 64), [0.6, 1]),
    ...loop.scatter(8, level(-14), level(0), billow, [0.9, 1.3]),
  ],
  // The three isles stand at -64 to -34 and the clouds at -16 to 0, so here too the clouds come
  // out in front.
  hills: (loop) => [
    loop.put(290, -40, isle(0x8c94c4, 100), 1.15),
    loop.put(700, -64, isle(0x98a0cc, 76)),
    loop.put(1040, -34, isle(0x8c94c4, 110), 1.2),
    ...loop.scatter(12, level(-16), level(0), billow, [0.7, 1.1]),
  ],
  hedge: (roll) => at(0, 6, 0.62, billow(roll)),
  // The depths set who covers whom: trees and pavilions at 52 to 56, the gate at 58, columns at
  // 62, balustrades at 70 and cranes at 76. Things at the same `y` keep the order of this list,
  // since the sort is stable.
  trees: (loop) => [
    loop.put(170, 58, gate(0xe0a434, JADE), 1.25),
    ...[20, 330, 860, 1180].map((x) => loop.put(x, 62, dragonColumn, 1.05)),
    loop.put(520, 52, broadTree(BLOSSOM, 0x8c7c9c), 1.1),
    loop.put(700, 56, pavilion(0xe0a434, JADE), 1.1),
    loop.put(1020, 54, broadTree(GILT, 0x8c7c9c), 1.1),
    loop.put(1340, 56, pavilion(0x3fa0c8, JADE)),
    ...[430, 610, 930, 1100, 1450].map((x) => loop.put(x, 70, balustrade, 0.8)),
    ...[260, 800, 1250].map((x) => loop.put(x, 76, crane, 0.95)),
  ],
  // The cloud must follow the isle, for this is plain markup that no loop sorts. Scaled by 0.9 and
  // raised by 14, the isle's tip ends between 10.4 above the ground and 4 below it, where the
  // cloud covers it.
  landmark: (roll) => [at(0, -14, 0.9, isle(0x8c94c4, 104)(roll)), at(0, 2, 0.5, billow(roll))],
  soil: { light: 0xf4f8ff, base: 0xd4e2f8, dark: 0x9cb8e8 },
  road: { light: 0xfff8e4, base: 0xf0e0c4, dark: 0xd0ae7c },
  water: { light: 0xe8f6ff, base: 0x9cccf8, dark: 0x6c9ce4 },
  grass: [0xd4e0f4],
  sprig: wisp,
  // The 26 billows reach from 16 below the water's upper edge to 10 past its lower one, so that
  // the stream becomes a river of cloud.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(10, shifted(roadTop, -14), shifted(roadTop, -8), stoneLantern(JADE, GILT.base), [0.5, 0.55]),
    ...loop.scatter(12, shifted(roadBottom, 30), shifted(waterTop, -18), wisp, [1.4, 2]),
    ...loop.scatter(3, shifted(roadBottom, 44), shifted(waterTop, -26), crane, [0.9, 1]),
    ...loop.scatter(5, shifted(waterTop, -12), shifted(waterTop, -4), crystals(0xffd86a), [0.6, 0.9]),
    ...loop.scatter(26, shifted(waterTop, 16), shifted(waterBottom, 10), billow, [0.35, 0.75]),
  ],
  foreground: { bank: 0xe4ecfa, motif: (roll) => at(0, 20, 0.8, billow(roll)) },
  flake: picture(14, 14, () => [
    circle(7, 7, 6, { fill: halo(0xffe07a, 0.9) }),
    path("M7 2L8.2 5.8 12 7 8.2 8.2 7 12 5.8 8.2 2 7 5.8 5.8Z", { fill: 0xfff4c0 }),
  ]),
};
