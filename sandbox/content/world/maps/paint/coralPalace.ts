/*
 * Paints the sea bed with the shared landscape scheme, putting coral, kelp and anemones where
 * other lands have trees and flowers. Its own motifs are either plain drawings or functions that
 * take a colour and return a motif. Where the colour itself is left to chance, a small wrapper
 * picks it first and then hands the same dice to the motif. All chances on a loop come from one
 * seeded sequence, so one more roll inside a motif alters everything placed after it.
 */
import { alpha, darken, lighten, mix, WHITE } from "../../../art/color";
import { halo, horizontal, radial, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { pagoda } from "../../../art/scenery";
import { circle, ellipse, group, type Markup, path, times } from "../../../art/svg";
import { at, level, type Motif, pick, shifted } from "./brush";
import { crag } from "./distance";
import { crystals, gate, rock } from "./landmarks";
import type { Theme } from "./landscape";
import { groundShadow } from "./plants";

/**
 * Shared by the end of the sky, the mist and the crags, so that distant rock fades into the water
 * behind it.
 */
const MIST = 0x5fd6d8;
const STONE = { light: 0xb8f0e8, base: 0x5fb0b8, dark: 0x2f6c8c };
/**
 * `trees` steps through these with `index % 4`, and `landmark` takes the first two. If one were
 * removed, the remainder 3 would find nothing and fall back to 0, which is black.
 */
const CORALS = [0xff7a8c, 0xffa254, 0xd87af0, 0xff5c9c] as const;

/**
 * Faces left, with the eye at -8 and the tail at 20, and is centred on the origin so that `at` can
 * scale it in place.
 */
const fish = (color: number) => [
  path("M-14 0Q-4-9 12-2L20-8Q17 0 20 8L12 2Q-4 9-14 0Z", { fill: color }),
  circle(-8, -1, 1.4, { fill: 0x10283c }),
];
const shoal: Motif = (roll) => {
  // Rolled once, outside the loop below, so that the whole shoal has one colour.
  const color = pick(roll, [0xbff6f0, 0xffe08a, 0xffb0a0]);
  // The remainders scatter the fish without using up dice: the first three land at (-75, -40),
  // (-28, -11) and (19, -32). As 47 and 150 share no factor, no two of the nine have the same `x`.
  // Only the sizes are rolled.
  return times(9, (index) => at(((index * 47) % 150) - 75, ((index * 29) % 50) - 40, roll(0.6, 1.1), fish(color)));
};

/** A branching coral, about 110 high. */
const coral =
  (color: number): Motif =>
  (roll) => {
    // Draws one limb and hangs two shorter ones on its end. The groups are nested, so turns add up
    // from limb to limb. Depth runs from 0 to 3, which makes 1 + 2 + 4 + 8 = 15 strokes; a further
    // level would add 16 more. At depth 3 the condition gives false in place of markup and the
    // growth ends. The longest way up is 34 + 27.2 + 21.8 + 17.4, about 100 before any bending.
    const branch = (length: number, width: number, turn: number, depth: number): Markup =>
      group({ transform: `rotate(${turn})` }, [
        path(`M0 0V${-length}`, {
          stroke: mix(darken(color, 0.3), lighten(color, 0.2), depth / 3),
          strokeWidth: width,
          strokeLinecap: "round",
        }),
        depth < 3 &&
          at(0, -length, 1, [
            branch(length * 0.74, width * 0.72, roll(-48, -24), depth + 1),
            branch(length * 0.8, width * 0.72, roll(16, 44), depth + 1),
          ]),
      ]);
    return [groundShadow(40), branch(34, 11, roll(-8, 8), 0)];
  };

const kelp =
  (color: number): Motif =>
  (roll) =>
    times(4, (index) => {
      // The four blades stand at -25.5, -8.5, 8.5 and 25.5, each with its own height and bend.
      const [x, height, bend] = [(index - 1.5) * 17, roll(90, 220), roll(12, 26)];
      const tip = `${x} ${-height}`;
      // Goes up one side to the tip and down the other. Both sides start 5 from the middle, so the
      // blade is 10 wide at the root. Each `T` mirrors the control point before it, which turns a
      // single bend into an S.
      return path(
        `M${x - 5} 0Q${x - bend} ${-height * 0.3} ${x} ${-height * 0.55}T${tip}Q${x + bend} ${-height * 0.75} ${x + 8} ${-height * 0.52}T${x + 5} 0Z`,
        { fill: vertical(lighten(color, 0.35), color, darken(color, 0.35)) },
      );
    });

/** A giant clam that shows its pearl. */
const clam: Motif = () => {
  const shell = "M-46 0Q-58-34-34-44Q-28-56-14-50Q0-62 14-50Q28-56 34-44Q58-34 46 0Z";
  // The order builds the depth: raised back shell, dark mouth, glow, pearl, and last the lower
  // shell, whose rim overlaps the mouth.
  return [
    groundShadow(70, 0.6),
    at(0, -14, 1, path(shell, { fill: vertical(0xffd8ec, 0xd888c8) })),
    path("M-42-14Q0-40 42-14Q0 4-42-14Z", { fill: 0x8c3c84 }),
    circle(0, -26, 40, { fill: halo(0xfff4d8, 0.7) }),
    circle(0, -24, 12, { fill: radial(WHITE, 0xffeef8, 0xd8b0e0) }),
    path("M-48-12Q-24 4 0-6Q24 4 48-12Q42 10 0 12T-48-12Z", { fill: vertical(0xffe8f4, 0xc878b8) }),
  ];
};

/** The ribs of a ship that never came home. */
const wreck: Motif = () => [
  groundShadow(130, 0.6),
  path("M-130-64Q-104-6-40 2H70Q112-6 134-50L96-40Q0-20-84-38Z", { fill: vertical(0x8a6a5c, 0x4a4058) }),
  times(6, (index) =>
    path(`M${index * 32 - 74} -24Q${index * 32 - 84} -70 ${index * 32 - 60} -96`, {
      fill: "none",
      stroke: 0x6a5458,
      strokeWidth: 7,
      strokeLinecap: "round",
    }),
  ),
  path("M10-30L24-160M-18-128L66-142", { stroke: 0x5c4c58, strokeWidth: 7, strokeLinecap: "round" }),
  path("M-12-126L62-140Q60-100 48-82L34-100L20-74L4-98Z", { fill: alpha(0xc8e8e0, 0.75) }),
];

const anemone: Motif = (roll) => {
  const color = pick(roll, CORALS);
  // Nine arms fan out from a narrow foot: the roots lie 2 apart, from -8 to 8, and the tips 6
  // apart, from -24 to 24, give or take 3. The middle arm is 22 high and the outermost 14, which
  // rounds the top.
  return [
    groundShadow(24),
    times(9, (index) =>
      path(
        `M${index * 2 - 8} 0Q${index * 4 - 16} -14 ${index * 6 - 24 + roll(-3, 3)} ${-22 + Math.abs(index - 4) * 2}`,
        { fill: "none", stroke: index % 2 ? color : lighten(color, 0.4), strokeWidth: 4, strokeLinecap: "round" },
      ),
    ),
  ];
};

/**
 * A beam that leans left and widens by 100 on its way down. `shaft(240, 60)` covers 240 to 300 at
 * the top and 10 to 170 at a depth of 700, where it has faded to nothing.
 */
const shaft = (x: number, width: number) =>
  path(`M${x} 0H${x + width}L${x + width - 130} 700H${x - 230}Z`, {
    fill: vertical(alpha(WHITE, 0.34), alpha(WHITE, 0)),
  });

/** The gardens of the dragon king's palace, on the bed of the sea. */
export const coralPalace: Theme = {
  name: "coral",
  sky: [0x0a3f86, [0.4, 0x0f78b4], [0.72, 0x2fb4cc], [0.94, MIST]],
  heavens: [shaft(240, 60), shaft(380, 110), shaft(620, 70), shaft(760, 130)],
  clouds: [0x4fc0d8, 0x1f78b0],
  drifters: shoal,
  mist: MIST,
  peaks: (loop) => [
    ...loop.scatter(6, level(-6), level(-3), crag(200, { rock: 0x2f94b8, mist: MIST }), [0.7, 1.1]),
    ...loop.scatter(3, level(-2), level(0), crag(230, { rock: 0x1f74a4, mist: MIST }), [0.7, 1]),
  ],
  hills(loop) {
    const style = { rock: 0x1c5c90, mist: MIST, trees: { light: 0xffb8c8, base: 0xe87aa8, dark: 0x9858a8 } };
    // Listed from back to front, as a summit is not sorted by `y`: the glow, the two side towers,
    // then the tall one between them.
    const palace = [
      ellipse(0, -50, 120, 90, { fill: halo(0xfff2b0, 0.6) }),
      at(-40, 8, 1, pagoda(0, 0, 72, 0xc89038)),
      at(42, 8, 1, pagoda(0, 0, 72, 0xc89038)),
      pagoda(0, 0, 118, 0xe8a83c, 0xfffbe0),
    ];
    return [
      loop.put(300, 0, crag(125, { ...style, summit: palace })),
      loop.put(720, 0, crag(110, style)),
      loop.put(960, 0, crag(170, style)),
      loop.put(1180, 0, crag(90, style)),
    ];
  },
  fineFoliage: true,
  // The pick is the first roll and the coral's shape takes the following ones, so each piece of
  // hedge gets its own colour and form.
  hedge: (roll) => at(0, 0, 0.75, coral(pick(roll, [0x6fb8d8, 0x8aa0e0, 0x7ad0c8]))(roll)),
  // The five corals take the four colours in turn, the last repeating the first, and stand at 60,
  // 64, 68, 60 and 64 so that they do not form a straight row.
  trees: (loop) => [
    ...[30, 660, 1240].flatMap((x) => loop.clump(4, { x, y: 40 }, [90, 12], kelp(0x3fb07c))),
    loop.put(560, 58, gate(0x2f9cb0, STONE), 1.05),
    ...[130, 470, 790, 1130, 1400].map((x, index) =>
      loop.put(x, 60 + (index % 3) * 4, coral(CORALS[index % 4] ?? 0), 1.25),
    ),
    loop.put(970, 62, wreck, 0.95),
    loop.put(330, 68, clam, 0.9),
    loop.put(1320, 70, clam, 0.75),
    ...[200, 720, 1200].map((x) => loop.put(x, 72, rock(STONE, 0xff9cb0), 0.8)),
  ],
  // The clam comes last to lie in front of both corals.
  landmark: (roll) => [
    at(44, -6, 0.95, coral(CORALS[0])(roll)),
    at(-48, -6, 0.8, coral(CORALS[1])(roll)),
    at(0, 0, 1.05, clam(roll)),
  ],
  soil: { light: 0xbff0dc, base: 0x6fcac8, dark: 0x3c8cb0 },
  road: { light: 0xfff2d4, base: 0xe2dcc0, dark: 0x8fb0b0 },
  water: { light: 0x3f8ce0, base: 0x1c4cac, dark: 0x122c78 },
  grass: [0x2f9c8c, 0x4fbc98, 0x9ae4b4],
  // The kelp on the near bank is shrunk to 0.4 before `scatter` applies its usual 0.8 to 1.2, so
  // blades of 90 to 220 end up about 29 to 106 high.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(8, level(95), shifted(roadTop, -10), anemone, [0.5, 0.8]),
    ...loop.scatter(12, shifted(roadBottom, 26), shifted(waterTop, -16), anemone, [0.7, 1.1]),
    ...loop.scatter(6, shifted(waterTop, 2), shifted(waterTop, 12), rock(STONE, 0xffb070), [0.5, 1]),
    ...loop.scatter(5, shifted(waterTop, -16), shifted(waterTop, -8), crystals(0x8ff4ff), [0.7, 1]),
    ...loop.scatter(12, shifted(waterTop, 40), shifted(waterBottom, -20), (roll) => [
      circle(0, 0, 30, { fill: halo(0x7ff0ff, 0.5) }),
      circle(0, 0, roll(2, 5), { fill: 0xdffcff }),
    ]),
    ...loop.scatter(8, shifted(waterBottom, 6), shifted(waterBottom, 20), (roll) =>
      at(0, 0, 0.4, kelp(0x3cb084)(roll)),
    ),
  ],
  foreground: {
    bank: 0x1c5a88,
    motif: (roll) => at(0, 0, 0.55, coral(pick(roll, [0x3c74c0, 0x8a58b8, 0xc0508c]))(roll)),
  },
  flake: picture(16, 16, () => [
    circle(8, 8, 7, {
      fill: horizontal(alpha(WHITE, 0.1), alpha(WHITE, 0.35)),
      stroke: alpha(WHITE, 0.8),
      strokeWidth: 1.2,
    }),
    circle(5.5, 5.5, 1.8, { fill: WHITE }),
  ]),
};
