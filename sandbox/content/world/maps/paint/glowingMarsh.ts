/*
 * Paints a marsh at night as one theme object in which giant mushrooms give the light. The
 * toadstool builder takes a height and a colour and supplies the far peaks, the hills, the main
 * row and the landmark, so a change to it shows at every depth. Cypress, puffball and hut are
 * motifs ready for use. Stars are made once at load time; the other drawings come from the roll
 * passed in by the loop or the caller.
 */
import { alpha, darken, lighten, mix, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { circle, clipped, ellipse, path, times } from "../../../art/svg";
import { at, dice, level, type Motif, pick, shifted } from "./brush";
import { crag, orb } from "./distance";
import { boat, rock } from "./landmarks";
import type { Theme } from "./landscape";
import { bush, groundShadow, lotus, reeds } from "./plants";

/**
 * Shared by the end of the sky, the theme's mist and the feet of the crags, so that they run into
 * one another.
 */
const MIST = 0x3f9c9c;
const STONE = { light: 0x7ab8b0, base: 0x44808c, dark: 0x234c64 };
/**
 * Used for both the crowns of the cypress and the leaves of the lotus.
 */
const LEAVES = { light: 0x6ad8a0, base: 0x2c8c7c, dark: 0x165464 };
/**
 * Toadstools choose by index and puffballs by chance, so a new order recolours the placed
 * mushrooms.
 */
const GLOWS = [0x5affd8, 0xff7ae0, 0x9a8cff, 0xffd26a] as const;

/** A mushroom as tall as a tree, lit from within. */
const toadstool =
  (height: number, color: number): Motif =>
  (roll) => {
    // Height measures the stem alone. The cap adds up to 0.4 of it on top, so a toadstool of 150
    // stands about 195 to 209 high.
    const [half, lean] = [height * roll(0.42, 0.55), roll(-14, 14)];
    const deep = half * 0.72;
    // T mirrors the first control point, which makes the two halves of the dome match.
    const cap = `M${-half} 0Q${-half * 0.94} ${-deep} 0 ${-deep}T${half} 0Q0 ${half * 0.24} ${-half} 0Z`;
    const spots = times(7, (index) => {
      const across = (index - 3) / 3.4;
      // The remainder cycles through four heights, 0.3, 0.46, 0.62 and 0.78 of the dome, so
      // neighbours don't line up. The last factor pulls the outer spots down with the curve: the
      // middle one sits at 0.78, the first at about 0.18.
      const y = -deep * (0.3 + ((index * 5) % 4) * 0.16) * (1 - across * across * 0.5);
      return ellipse(across * half * 0.78, y, half * 0.1, half * 0.07, { fill: alpha(WHITE, 0.75) });
    });
    // Thirteen lines run from three quarters of the cap's half width to within 10 of the stem's
    // middle, so they seem to meet at the stem.
    const gills = times(
      13,
      (index) => `M${((index - 6) * half) / 8} ${half * 0.08}L${(index - 6) * 1.6} ${half * 0.03}`,
    );
    // Halo, stem, then cap. The stem's top and the cap share the same lean, which keeps them
    // joined, and the pale underside is laid over the cap's lower edge before the gills.
    return [
      groundShadow(height * 0.5, 0.6),
      ellipse(0, 0, height * 0.6, height * 0.14, { fill: halo(color, 0.6) }),
      path(`M-12 2Q-5 ${-height * 0.5} ${lean - 9} ${-height}H${lean + 9}Q9 ${-height * 0.5} 14 2Q0 8-12 2Z`, {
        fill: horizontal(mix(color, 0x2c5070, 0.75), lighten(color, 0.65), mix(color, 0x6aa0b0, 0.5)),
      }),
      at(lean, -height, 1, [
        path(cap, { fill: vertical(lighten(color, 0.45), color, darken(color, 0.35)) }),
        clipped(path(cap, {}), spots),
        ellipse(0, half * 0.04, half * 0.92, half * 0.11, { fill: lighten(color, 0.6) }),
        path(gills.join(""), { stroke: alpha(darken(color, 0.3), 0.6), strokeWidth: 1.4 }),
      ]),
    ];
  };

/** A swamp cypress hung with moss. */
const cypress: Motif = (roll) => {
  const moss = times(16, (index) => {
    const x = (index - 7.5) * 13 + roll(-4, 4);
    // Strands start lower towards the sides, from about -196 in the middle to -160, along the
    // spread of the branches.
    const top = -196 + Math.abs(x) * 0.35;
    return path(
      `M${x - 3} ${top}Q${x - 5} ${top + 40} ${x + roll(-5, 5)} ${top + roll(44, 104)}Q${x + 5} ${top + 36} ${x + 3} ${top}Z`,
      {
        fill: vertical(0x2f8c7c, alpha(0x56c8a0, 0.85)),
      },
    );
  });
  // Moss goes last so that it hangs in front of trunk and leaves. The four crowns alternate
  // between 206 and 226 above the ground.
  return [
    groundShadow(90, 0.6),
    path("M-40 5Q-16-10-14-60T-30-190L-96-206-30-204-6-232 20-206 92-210 26-192Q10-120 16-60T44 5L20-4 8 6-8-4-20 6Z", {
      fill: horizontal(0x14303c, 0x2f5860, 0x3f7478),
    }),
    [-74, -28, 22, 70].map((x, index) => at(x, -206 - (index % 2) * 20, 1, bush(LEAVES)(roll))),
    moss,
  ];
};

const puffball: Motif = (roll) => {
  // Chosen once, so the three caps and their halo agree in colour.
  const color = pick(roll, GLOWS);
  return [
    ellipse(0, -6, 34, 20, { fill: halo(color, 0.7) }),
    times(3, (index) => {
      // Stems stand 10 apart and get their own height; each cap rests on its stem and adds 10, so
      // the tallest reaches 32.
      const [x, height] = [(index - 1) * 10, roll(9, 22)];
      return [
        path(`M${x - 2} 0L${x - 1.5} ${-height}H${x + 1.5}L${x + 2} 0Z`, { fill: 0xd8fff4 }),
        path(`M${x - 8} ${-height}Q${x - 6} ${-height - 10} ${x} ${-height - 10}T${x + 8} ${-height}Z`, {
          fill: vertical(lighten(color, 0.5), color),
        }),
      ];
    }),
  ];
};

/** A hut on stilts with a light in its window. */
const stiltHut: Motif = () => [
  groundShadow(80, 0.5),
  path("M-42 2V-50M42 2V-50M-14 2V-50M16 2V-50M-42-10L-14-40M42-10L16-40", { stroke: 0x2c4048, strokeWidth: 6 }),
  path("M-58-52H58V-44H-58Z", { fill: 0x4a6460 }),
  path("M-44-52V-104H44V-52Z", { fill: horizontal(0x3a4c54, 0x6a7c70) }),
  circle(4, -76, 60, { fill: halo(0xffd26a, 0.6) }),
  path("M-12-62V-92H18V-62Z", { fill: 0xffe9a0 }),
  path("M3-92V-62M-12-77H18", { stroke: 0x4a5a54, strokeWidth: 3 }),
  path("M-72-98Q-30-116 0-158Q30-116 72-98Q36-104 0-102T-72-98Z", { fill: vertical(0x6aa878, 0x2c6458) }),
];

const starRoll = dice("marsh stars");
/**
 * Sixty stars, none lower than 420; the moon is painted after them.
 */
const stars = times(60, () =>
  circle(starRoll(4, 764), starRoll(0, 420), starRoll(0.5, 1.3), { fill: alpha(0xc8fff0, starRoll(0.4, 0.9)) }),
);

/** A marsh where the mushrooms are the only lamps. */
export const glowingMarsh: Theme = {
  name: "marsh",
  sky: [0x0a1c34, [0.4, 0x10405a], [0.72, 0x22707c], [0.94, MIST]],
  heavens: [stars, orb(150, 400, 30, 0xe8fff0, 0x7affd0)],
  clouds: [0x2f6c80, 0x184a60],
  mist: MIST,
  // Far toadstools share one dull colour instead of the glowing ones, which leaves those for the
  // nearer rows.
  peaks: (loop) => [
    ...loop.scatter(6, level(-4), level(-2), toadstool(150, 0x2f8c98), [0.7, 1.3]),
    ...loop.scatter(5, level(-2), level(0), crag(110, { rock: 0x1f6474, mist: MIST }), [0.7, 1.2]),
  ],
  // Height and colour step together in threes: 150, 196, 242, then 150 and 196 again. The fallback
  // is there for the type only, as the index stays below 3.
  hills: (loop) => [
    ...[120, 420, 640, 930, 1160].map((x, index) =>
      loop.put(x, -4, toadstool(150 + (index % 3) * 46, GLOWS[index % 3] ?? 0), 0.85),
    ),
    ...loop.scatter(4, level(-4), level(0), cypress, [0.4, 0.5]),
  ],
  fineFoliage: true,
  hedge: bush({ light: 0x3f9c94, base: 0x1f6c74, dark: 0x124a5c }),
  // Three tall toadstools each have a smaller one 90 to 95 to the right and a little lower, such
  // as 210 with 110, so they read as pairs.
  trees: (loop) => [
    loop.put(70, 56, toadstool(210, GLOWS[0]), 1.05),
    loop.put(165, 66, toadstool(110, GLOWS[1])),
    loop.put(360, 52, stiltHut, 1.05),
    loop.put(560, 58, cypress, 1.1),
    loop.put(760, 54, toadstool(230, GLOWS[1])),
    loop.put(850, 66, toadstool(130, GLOWS[2])),
    loop.put(1060, 58, cypress, 1.2),
    loop.put(1240, 56, toadstool(190, GLOWS[2]), 1.1),
    loop.put(1330, 68, toadstool(100, GLOWS[3])),
    ...[270, 460, 660, 960, 1140, 1430].map((x) => loop.put(x, 70, puffball, 1.6)),
    ...[240, 700, 1180].map((x) => loop.put(x, 66, rock(STONE, 0x4fd0a0), 0.9)),
  ],
  // The taller one is drawn first and the smaller one overlaps it in front.
  landmark: (roll) => [
    at(30, -8, 0.62, toadstool(190, GLOWS[1])(roll)),
    at(-34, 0, 0.62, toadstool(120, GLOWS[0])(roll)),
  ],
  soil: { light: 0x4fa890, base: 0x2c7874, dark: 0x184c5c },
  road: { light: 0x9cbcae, base: 0x6a9494, dark: 0x34606c },
  water: { light: 0x6affd0, base: 0x1f9c9c, dark: 0x104c68 },
  grass: [0x1f6c64, 0x36947c, 0x6ad0a0],
  // Lotus keeps 44 from the upper edge of the water and 24 from the lower, so the water has to be
  // deeper than 68 for that band to exist. The boat's edge is worked out at its own x, 760, which
  // must change along with its place.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(12, level(92), shifted(roadTop, -8), puffball, [0.5, 0.7]),
    ...loop.scatter(16, shifted(roadBottom, 26), shifted(waterTop, -16), puffball, [0.7, 1.2]),
    ...loop.scatter(6, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE, 0x4fd0a0), [0.5, 0.9]),
    ...loop.scatter(10, shifted(waterTop, 44), shifted(waterBottom, -24), lotus(LEAVES, 0xb08cff)),
    loop.put(760, waterTop(760) + 74, boat(0x3c5058), 0.9),
    ...loop.scatter(12, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x2c8070, 0x9affd8)),
  ],
  foreground: {
    bank: 0x0f4450,
    // The bush is drawn first and the puffball is raised by 14, so it grows out of the leaves;
    // both take their values from the same roll in that order.
    motif: (roll) => [bush({ light: 0x2f8c80, base: 0x175c64, dark: 0x0c3c4c })(roll), at(0, -14, 0.9, puffball(roll))],
  },
  flake: picture(14, 14, () => [circle(7, 7, 7, { fill: halo(0x8affd8, 0.9) }), circle(7, 7, 1.9, { fill: WHITE })]),
};
