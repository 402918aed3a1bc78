/*
 * Paints a night market as one theme object, with houses, stalls, lamps and willows under a green
 * moon. House and stall are builders that take storeys or colours and return a motif; the other
 * motifs are used as they are. The stars are made once at load time, while the rest is drawn from
 * the roll that the theme's functions or the loop pass on. One list of lamp colours ties stalls,
 * goods and floating lamps together.
 */
import { alpha, darken, lighten, WHITE } from "../../../art/color";
import { halo, horizontal, radial, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { circle, ellipse, type Markup, path, rect, times } from "../../../art/svg";
import { at, dice, level, type Motif, pick, shifted } from "./brush";
import { crag, orb } from "./distance";
import { boat, fence, lanternPost, rock } from "./landmarks";
import type { Theme } from "./landscape";
import { groundShadow, reeds } from "./plants";

/**
 * Closes the sky gradient and colours the feet of the crags, so the two merge.
 */
const MIST = 0x8a54b0;
const STONE = { light: 0x9c88c0, base: 0x645490, dark: 0x3a2f64 };
/**
 * The first colour also lights the ground under each stall, and the goods pick theirs by position,
 * so the order counts.
 */
const LAMPS = [0xff9a3c, 0xff5a6a, 0x5affb0, 0xc88cff] as const;

const lamp = (color: number, scale = 1) =>
  at(0, 0, scale, [
    circle(0, 9, 30, { fill: halo(color, 0.7) }),
    path("M0-4V22", { stroke: 0xf3c65a, strokeWidth: 1.6 }),
    ellipse(0, 9, 9, 8.5, { fill: radial(0xfff4c0, lighten(color, 0.2), color) }),
  ]);

const skyLantern: Motif = (roll) => {
  // One colour for the group of three; only their places differ by chance, while their scale rises
  // from 0.55 to 0.95.
  const color = pick(roll, [0xffb04a, 0xff8a3c, 0xffc86a]);
  return times(3, (index) =>
    at(roll(-110, 110), roll(-60, 20), 0.55 + index * 0.2, [
      path("M-10 12Q-17-10-9-18H9Q17-10 10 12Z", { fill: vertical(color, 0xfff0b0) }),
    ]),
  );
};

/** A house of the town, with curved eaves and lit windows. */
const house =
  (storeys: number, wall: number, tiles: number, light: number): Motif =>
  (roll) => {
    // Rolled once for the whole house, outside floor, so that the storeys line up.
    const half = roll(38, 56);
    const floor = (index: number): Markup => {
      // Storeys rise by 48 and draw in by 6 on each side. Of three windows in a row the dark one
      // moves diagonally: none on the ground floor, the third on the next, the second on the one
      // above.
      const [y, width] = [-index * 48, half - index * 6];
      return [
        rect(-width, y - 40, width * 2, 42, { fill: horizontal(darken(wall, 0.3), wall) }),
        times(3, (place) =>
          rect(-width + 9 + (place * (width * 2 - 18)) / 3, y - 30, (width * 2 - 18) / 3 - 6, 20, {
            rx: 1.5,
            fill: (index + place) % 4 === 3 ? darken(wall, 0.4) : light,
          }),
        ),
        path(
          `M${-width - 17} ${y - 46}Q${-width} ${y - 42} ${-width + 12} ${y - 62}H${width - 12}Q${width} ${y - 42} ${width + 17} ${y - 46}Q${width + 12} ${y - 36} ${width} ${y - 36}H${-width}Q${-width - 12} ${y - 36} ${-width - 17} ${y - 46}Z`,
          {
            fill: vertical(lighten(tiles, 0.25), tiles),
          },
        ),
      ];
    };
    // Storeys must be painted from the ground up: each new wall covers the ridge of the roof below
    // and leaves its eaves showing.
    return times(storeys, floor);
  };

/** A stall under a cloth with a gilt hem and upturned eaves, with its goods and lamps. */
const stall =
  (cloth: number): Motif =>
  (roll) => {
    const wares = times(6, (index) => {
      // The remainder stays between 0 and 3, so the fallback never applies and only satisfies the
      // type. The six goods take the colours 0, 3, 2, 1, 0, 3.
      const [x, color] = [index * 17 - 43, LAMPS[(index * 3) % 4] ?? 0];
      return index % 2
        ? path(`M${x - 6}-38Q${x - 9}-52 ${x - 2}-54V-60H${x + 2}V-54Q${x + 9}-52 ${x + 6}-38Z`, { fill: color })
        : circle(x, -44, 6.5, { fill: radial(WHITE, color) });
    });
    // Eight scallops of 17 each lead from -68 to 68, the width of the cloth's lower edge. The
    // cloth and its gilt line use the same string, so they cannot drift apart.
    const hem = times(8, (index) => `Q${index * 17 - 59.5}-80 ${index * 17 - 51}-92`).join("");
    // Folds end where two scallops meet, from -51 to 51, and start closer together at the top, 13
    // apart, so they fan out. A different number of scallops needs new folds as well.
    const folds = times(7, (index) => `M${index * 13 - 39}-122L${index * 17 - 51}-92`).join("");
    const canopy = [
      path(`M-52-122L-68-92${hem}L52-122Z`, { fill: vertical(lighten(cloth, 0.2), darken(cloth, 0.15)) }),
      path(folds, { stroke: darken(cloth, 0.35), strokeWidth: 1.4 }),
      path(`M-68-92${hem}`, { fill: "none", stroke: 0xf3c65a, strokeWidth: 3 }),
      path("M-52-120Q-68-122-78-134Q-60-130-48-130H48Q60-130 78-134Q68-122 52-120Z", { fill: 0x4a2c44 }),
    ];
    // Painted from back to front: posts, counter, goods, canopy, then the lamps. The lamp colours
    // are the only thing rolled, so stalls with the same cloth are otherwise alike.
    return [
      groundShadow(90, 0.6),
      ellipse(0, 0, 110, 26, { fill: halo(LAMPS[0], 0.6) }),
      path("M-58 0V-100M58 0V-100", { stroke: 0x4a2c44, strokeWidth: 5 }),
      rect(-62, -38, 124, 40, { rx: 2, fill: vertical(0xa8643c, 0x5c3044) }),
      rect(-66, -41, 132, 7, { rx: 2, fill: 0xe0a05c }),
      wares,
      canopy,
      [-62, 62].map((x) => at(x, -84, 0.9, lamp(pick(roll, LAMPS)))),
    ];
  };

/** Paper parasols, open on the ground. */
const parasols: Motif = (roll) =>
  [-26, 22].map((x, index) => {
    const color = pick(roll, [0xe8486a, 0x7a5ae0, 0x2fb0a0]);
    // Seven ribs run from the tip to the rim; the outer ones stop at -4.6 and the middle one at 2,
    // following the curved edge.
    const ribs = times(7, (rib) => `M0-34L${(rib - 3) * 13} ${2 - Math.abs(rib - 3) * 2.2}`).join("");
    // The second parasol stands lower and larger, 1.1 against 0.9, and so looks nearer.
    return at(x, index * 6 - 4, 0.9 + index * 0.2, [
      groundShadow(40, 0.5),
      path("M-42-4Q-32-32 0-36T42-4Q28-8 20 0Q10-5 0 3Q-10-5-20 0Q-28-8-42-4Z", {
        fill: radial(lighten(color, 0.5), color),
      }),
      path(ribs, { stroke: alpha(WHITE, 0.4), strokeWidth: 1.2 }),
    ]);
  });

/** A willow whose leaves shine like ghost fire, about 220 high. */
const ghostWillow: Motif = (roll) => [
  groundShadow(80, 0.6),
  path("M-20 4Q-6-10-8-60Q-10-110-34-160L-26-164Q-4-130 2-100Q10-140 34-168L42-162Q18-120 12-60Q10-12 26 4Z", {
    fill: horizontal(0x241a44, 0x4c3a70),
  }),
  times(26, (index) => {
    const x = (index - 12.5) * 8.6;
    // The crown is domed: strands start near -196 in the middle and about 54 lower at the sides.
    const top = -196 + Math.abs(x) * 0.5 + roll(-6, 6);
    // Even the lowest start with the longest strand ends about 8 above the ground.
    const end = top + roll(70, 128);
    // Strands begin at 0.6 of x and end at 1.2, so they spring from a narrow crown and spread as
    // they fall. T continues the bend smoothly by mirroring the last control point.
    return path(`M${x * 0.6} ${top}Q${x * 1.1} ${top - 6} ${x * 1.15} ${top + 40}T${x * 1.2 + roll(-4, 4)} ${end}`, {
      fill: "none",
      stroke: index % 3 ? 0x4fc0a8 : 0x9affd0,
      strokeWidth: roll(3, 6),
      strokeLinecap: "round",
      opacity: 0.85,
    });
  }),
];

const floatingLamp: Motif = (roll) => {
  const color = pick(roll, LAMPS);
  // Petals go from the outermost to the upright one, which covers the rest, and the bright heart
  // comes last.
  return [
    ellipse(0, 4, 36, 12, { fill: halo(color, 0.8) }),
    [-60, 60, -30, 30, 0].map((turn) =>
      path("M0 2Q-7-7 0-16Q7-7 0 2Z", { fill: vertical(lighten(color, 0.3), color), transform: `rotate(${turn})` }),
    ),
    circle(0, -6, 4, { fill: 0xfff4c8 }),
  ];
};

const starRoll = dice("market stars");
/**
 * Each star takes four rolls in turn: x, y, radius and opacity. The moon follows them in the
 * heavens and hides those behind its disc.
 */
const stars = times(80, () =>
  circle(starRoll(4, 764), starRoll(0, 480), starRoll(0.5, 1.4), { fill: alpha(0xf0d8ff, starRoll(0.3, 0.9)) }),
);

/** The market that opens at midnight, for the living and the dead. */
export const ghostMarket: Theme = {
  name: "market",
  sky: [0x140c34, [0.4, 0x30185c], [0.72, 0x5c2f8c], [0.94, MIST]],
  heavens: [
    stars,
    orb(380, 400, 58, 0xd8ffd8, 0x5affa0),
    ellipse(360, 392, 14, 10, { fill: alpha(0x8cd8a8, 0.6) }),
    ellipse(402, 418, 18, 12, { fill: alpha(0x8cd8a8, 0.5) }),
  ],
  clouds: [0x5c3c8c, 0x341f64],
  drifters: skyLantern,
  mist: MIST,
  peaks: (loop) => loop.scatter(8, level(-4), level(0), crag(150, { rock: 0x4c2c80, mist: MIST }), [0.7, 1.3]),
  // Three rows of houses by height: three storeys come to 158, two to 110, and the single tower of
  // five to 254, before scaling.
  hills: (loop) => [
    ...loop.scatter(9, level(-30), level(-24), house(3, 0x4c2f74, 0x2c1c54, 0xffb85a), [0.7, 0.95]),
    ...loop.scatter(10, level(-6), level(0), house(2, 0x3c2464, 0x24164a, 0xffd07a), [0.75, 1]),
    loop.put(620, -10, house(5, 0x5c2f6c, 0x341c54, 0xffc86a), 0.95),
  ],
  // A one-storey house at half size; all its windows are lit, since the dark one first appears on
  // the second floor.
  hedge: (roll) => at(0, 0, 0.5, house(1, 0x4a2c5c, 0x2c1c48, 0xffb04a)(roll)),
  trees: (loop) => [
    loop.put(150, 58, stall(0xd83c54), 1.15),
    loop.put(350, 54, ghostWillow, 1.15),
    loop.put(520, 62, stall(0x2f8ca0), 1.05),
    loop.put(760, 50, house(2, 0x8c3c54, 0x2f2454, 0xffd880), 1.3),
    loop.put(950, 60, stall(0x7a4cc8), 1.15),
    loop.put(1120, 56, ghostWillow, 1.05),
    loop.put(1290, 62, stall(0xd8843c), 1.05),
    loop.put(1440, 56, fence(0x7a4c64)),
    ...[30, 255, 640, 870, 1200, 1390].map((x) => loop.put(x, 72, lanternPost(0.9), 0.95)),
    ...[440, 1040].map((x) => loop.put(x, 76, parasols, 0.9)),
  ],
  // House first, stall second, so the stall stands in front. It has the same cloth as the first
  // stall in the row of trees.
  landmark: (roll) => [
    at(34, -10, 0.9, house(3, 0x8c3c54, 0x4c3878, 0xffd880)(roll)),
    at(-22, 0, 0.85, stall(0xd83c54)(roll)),
  ],
  soil: { light: 0x8468b0, base: 0x5c4890, dark: 0x382c68 },
  road: { light: 0xc8b0d8, base: 0x9480b8, dark: 0x584884 },
  water: { light: 0x8c6ae0, base: 0x4434a0, dark: 0x241c64 },
  grass: [0x3c3070, 0x4fa09c, 0x7a68b8],
  // Scatter takes the edges as functions, but put needs one number, so the water's edge is worked
  // out at the boat's own x. Move the boat and both 980s have to change.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(12, level(70), shifted(roadTop, -16), () => ellipse(0, 0, 70, 14, { fill: halo(0xffa04a, 0.45) })),
    ...loop.scatter(5, shifted(roadBottom, 34), shifted(waterTop, -22), parasols, [0.5, 0.7]),
    ...loop.scatter(7, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE), [0.5, 0.9]),
    ...loop.scatter(18, shifted(waterTop, 36), shifted(waterBottom, -16), floatingLamp, [0.7, 1.2]),
    loop.put(980, waterTop(980) + 70, boat(0x4c2c4c), 0.95),
    ...loop.scatter(9, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x4c4084, 0x8affd0)),
  ],
  foreground: {
    bank: 0x241a4c,
    // A floating lamp joins the rock when the roll falls below 0.4; otherwise the entry is false
    // and adds nothing.
    motif: (roll) => [
      rock({ light: 0x5c4890, base: 0x382c6c, dark: 0x20184a })(roll),
      roll(0, 1) < 0.4 && at(20, -8, 1.2, floatingLamp(roll)),
    ],
  },
  flake: picture(16, 16, () => [
    circle(8, 8, 8, { fill: halo(0x5affb0, 0.8) }),
    path("M8 2Q12 8 8 13Q4 8 8 2Z", { fill: 0xd8fff0 }),
  ]),
};
