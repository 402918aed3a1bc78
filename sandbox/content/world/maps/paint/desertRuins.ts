/*
 * Paints a ruined desert town as one theme object, from the sky down to the strip in the
 * foreground. Small motifs turn a roll into markup, and builders such as mesa and column first
 * take a size or colour and then return such a motif. The theme hands these motifs to the loop it
 * receives, either at a fixed place with put or spread over a band with scatter. Landmark, hedge
 * and foreground get no loop, so they call the motifs themselves with the roll.
 */
import { alpha, darken, lighten, mix, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { birds } from "../../../art/scenery";
import { circle, clipped, ellipse, type Markup, path, rect, times } from "../../../art/svg";
import { at, level, type Motif, shifted } from "./brush";
import { orb } from "./distance";
import { rock } from "./landmarks";
import type { Theme } from "./landscape";
import { broadTree, groundShadow, reeds, tuft } from "./plants";

/**
 * The sky ends in this colour and the mesas fade towards it, which lets their feet melt into the
 * haze; change it here and both stay matched.
 */
const MIST = 0xffe9bd;
/**
 * Shared by the columns, the gate, the idol and the rocks, so that they look cut from the same
 * stone.
 */
const STONE = { light: 0xffe2ae, base: 0xdca268, dark: 0x9c5f48 };
const POPLAR = { light: 0xffee9a, base: 0xf2b43a, dark: 0xb8742c };
const BANNER = 0xc8412f;

/** A table mountain in layers of red and yellow. */
const mesa =
  (height: number, color: number): Motif =>
  (roll) => {
    // Both widths follow the height: a mesa of 160 gets a half width of 35 to 67 and a slope of 22
    // to 38 on either side.
    const [half, slope] = [height * roll(0.22, 0.42), height * roll(0.14, 0.24)];
    const outline = `M${-half - slope} 6L${-half} ${-height * 0.5}L${-half + 6} ${-height}H${half - 9}L${half} ${-height * 0.55}L${half + slope} 6Z`;
    // Bands begin at 0.94 of the height and step down by 0.15, each 0.06 thick, so the sixth ends
    // at 0.13 and leaves the foot plain. They span the full width of the foot and rely on the
    // clipping below to fit the outline.
    const layers = times(6, (index) =>
      rect(-half - slope, -height * (0.94 - index * 0.15), (half + slope) * 2, height * 0.06, {
        fill: index % 2 ? lighten(color, 0.25) : darken(color, 0.14),
        opacity: 0.6,
      }),
    );
    // Reaches past the bevelled top right corner, which ends 9 short of half, so it too has to be
    // clipped.
    const shade = path(
      `M${half * 0.25} ${-height}L${half * 0.4} 6H${half + slope}L${half} ${-height * 0.55}V${-height}Z`,
      {
        fill: alpha(darken(color, 0.3), 0.3),
      },
    );
    return [
      path(outline, { fill: vertical(color, [0.5, color], mix(color, MIST, 0.8)) }),
      clipped(path(outline, {}), layers, shade),
    ];
  };

/**
 * The lit body comes first and the shaded flank is laid over it. Both paths repeat the same curve
 * from crest to right foot, so a change to one must be made in the other or the shade will leave
 * the edge. The feet lie at 6, a little below the ground line.
 */
const dune: Motif = (roll) => {
  const [half, height] = [roll(150, 240), roll(40, 80)];
  const crest = roll(-40, 40);
  return [
    path(
      `M${-half} 6Q${crest - half * 0.4} ${-height * 0.5} ${crest} ${-height}Q${half * 0.5} ${-height * 0.3} ${half} 6Z`,
      {
        fill: vertical(0xffdc94, 0xf0b468),
      },
    ),
    path(
      `M${crest} ${-height}Q${half * 0.5} ${-height * 0.3} ${half} 6H${crest + 30}Q${crest - 34} ${-height * 0.4} ${crest} ${-height}Z`,
      {
        fill: vertical(0xd98e54, alpha(0xe8a862, 0.3)),
      },
    ),
  ];
};

/** A white dagoba with a gilded spire, about 130 high. */
const dagoba: Markup = [
  rect(-40, -14, 80, 16, { fill: 0xd6a478 }),
  rect(-32, -26, 64, 13, { fill: 0xefc59a }),
  path("M-30-26Q-36-62 0-68Q36-62 30-26Z", { fill: horizontal(0xc89070, 0xffe6c4, 0xfff6e2) }),
  rect(-9, -80, 18, 13, { fill: 0xefc59a }),
  path("M-8-80L-2-120H2L8-80Z", { fill: horizontal(0xb87a28, 0xffdf80) }),
  circle(0, -122, 4, { fill: 0xffdf80 }),
];

/**
 * The top is a jagged break around the given height, with one tooth rolled up to 10 higher. The
 * grooves begin 12 below that height, under the deepest notch at 9, and end at -4, where the base
 * drawn last hides their ends.
 */
const column =
  (height: number): Motif =>
  (roll) => [
    groundShadow(30, 0.5),
    path(`M-13 0V${-height + 8}L-7 ${-height}L-1 ${-height + 9}L6 ${-height - roll(0, 10)}L13 ${-height + 5}V0Z`, {
      fill: horizontal(STONE.dark, STONE.base, STONE.light, STONE.base),
    }),
    times(3, (index) => rect(-8 + index * 7, -height + 12, 2, height - 16, { fill: alpha(STONE.dark, 0.45) })),
    rect(-19, -10, 38, 12, { rx: 2, fill: horizontal(STONE.dark, STONE.light) }),
  ];

/** What is left of a town's gate: two towers, and the arch between them. */
const brokenGate: Motif = () => {
  // No roll is used, so the gate has the same shape wherever it stands. The archway is part of the
  // wall's outline rather than a dark patch, which lets the scenery behind show through; the next
  // path retraces that opening and adds an inner edge about 10 thick.
  const wall = horizontal(darken(STONE.base, 0.2), STONE.base, STONE.light);
  // One block of masonry, given by its top left corner; the list below keeps the blocks on the two
  // towers by hand.
  const course = (x: number, y: number) => rect(x, y, 20, 9, { rx: 1, fill: alpha(STONE.dark, 0.28) });
  return [
    groundShadow(140, 0.5),
    path(
      "M-110 2L-102-150L-88-150V-162H-74V-150H-62V-162H-50L-44-112Q0-150 40-118L46-134L58-128L64-142L80-120L92-126L104 2H44V-52Q40-92 0-94Q-40-92-44-52V2Z",
      {
        fill: wall,
      },
    ),
    path("M44 2V-52Q40-92 0-94Q-40-92-44-52V2H-34V-50Q-30-82 0-84Q34-82 36-50V2Z", { fill: STONE.dark }),
    [
      [-92, -40],
      [-76, -64],
      [-96, -90],
      [-86, -108],
      [-70, -132],
      [-64, -20],
      [62, -38],
      [72, -60],
      [70, -92],
      [54, -108],
    ].map(([x = 0, y = 0]) => course(x, y)),
    path("M-40-126H40L36-104H-36Z", { fill: darken(STONE.dark, 0.15), stroke: 0xf3c65a, strokeWidth: 2 }),
    [-18, 0, 18].map((x) => rect(x - 4, -120, 8, 10, { fill: 0xf3c65a })),
  ];
};

/** A great stone head, sunk into the sand to its chin. */
const fallenIdol: Motif = () => [
  groundShadow(90, 0.6),
  at(0, 0, 1, [
    path("M-52 2Q-62-58-42-84Q-30-108 0-110T42-84Q62-58 52 2Z", {
      fill: horizontal(STONE.dark, [0.35, STONE.base], STONE.light),
    }),
    times(5, (row) =>
      times(7, (index) =>
        circle(index * 12 - 36 + (row % 2) * 5, -78 - row * 8, 5.4, { fill: mix(STONE.dark, STONE.base, row / 6) }),
      ),
    ),
    path("M-34-52Q-20-62-8-52M12-52Q24-62 38-52M0-50L-5-26Q2-21 10-26M-12-12Q2-5 18-13", {
      fill: "none",
      stroke: darken(STONE.dark, 0.15),
      strokeWidth: 3.4,
      strokeLinecap: "round",
    }),
    circle(2, -68, 4, { fill: 0xe8a83c }),
  ]),
  path("M-80 4Q-40-16 0-5T82 4Q0 14-80 4Z", { fill: 0xf4c27a }),
];

/**
 * A striped tent with a dark doorway and a pennant on its pole. The order matters: the pale
 * stripes go over the cloth and the doorway over both.
 */
const tent: Motif = () => [
  groundShadow(80, 0.5),
  path("M-66 0L0-84L66 0Z", { fill: horizontal(0x8e2f34, 0xd8503c, 0xf4875a) }),
  path("M-24-54L-44 0H-22L-10-70ZM24-54L44 0H22L10-70Z", { fill: 0xffe2ae }),
  path("M-14 0L0-52L14 0Z", { fill: 0x4a2430 }),
  path("M0-84V-112", { stroke: 0x6b3c2c, strokeWidth: 3 }),
  path("M0-112Q16-118 30-108Q16-104 0-98Z", { fill: BANNER }),
];

/** A fan palm beside the water, about 150 high. */
const palm: Motif = (roll) => {
  // Trunk top and crown both use this value, otherwise the fronds would float beside the trunk.
  const lean = roll(-18, 18);
  // Drawn pointing right from the origin, the point it is rotated about. Turns run clockwise, so 4
  // points right, 178 left and -70 steeply up.
  const frond = "M0 0Q22-26 62-10Q40-12 30-2Q22-8 0 0Z";
  return [
    groundShadow(40),
    path(`M-6 2Q-4-60 ${lean - 3} -118H${lean + 5}Q8-60 8 2Z`, { fill: horizontal(0x7a4a30, 0xc08a54) }),
    at(lean, -118, 1, [
      [-150, 178, -28, 4, -70, -110, 30].map((turn, index) =>
        path(frond, { fill: index % 2 ? 0x5aa04a : 0x83c054, transform: `rotate(${turn})` }),
      ),
      [circle(-4, 4, 5, { fill: 0xb8622c }), circle(5, 6, 5, { fill: 0xd8823c })],
    ]),
  ];
};

/**
 * Each end is rolled on its own, so the arc is 60 to 120 wide and seldom even. The curve rises
 * only half as high as its control point, about 2.5 to 4.5.
 */
const ripples: Motif = (roll) =>
  path(`M${-roll(30, 60)} 0Q0 ${-roll(5, 9)} ${roll(30, 60)} 0`, {
    fill: "none",
    stroke: alpha(0xc98248, 0.5),
    strokeWidth: 2,
    strokeLinecap: "round",
  });

/** A town that the sand has taken back, at noon. */
export const desertRuins: Theme = {
  name: "desert",
  sky: [0x1f8fb4, [0.4, 0x6fc8cc], [0.7, 0xd8ecc4], [0.92, MIST]],
  heavens: [orb(400, 420, 38, WHITE, 0xfff0a8), birds(120, 450, 16, 0x6a5040)],
  clouds: [0xfff8e4, 0xf2d8b0],
  mist: MIST,
  // Scatter gives a list and is spread, while put gives a single entry; the other lists here
  // follow the same pattern.
  peaks: (loop) => [
    ...loop.scatter(8, level(-6), level(-3), mesa(160, 0xe0a284), [0.6, 1.1]),
    ...loop.scatter(4, level(-2), level(0), mesa(215, 0xd07c5c), [0.6, 1.1]),
  ],
  // The dagoba is finished markup, not a motif, hence the small functions that wrap it for put.
  hills: (loop) => [
    loop.put(330, -34, () => dagoba, 1.1),
    loop.put(380, -20, () => dagoba, 0.7),
    loop.put(1010, -40, () => dagoba, 0.85),
    ...loop.scatter(9, level(-16), level(0), dune, [0.7, 1.1]),
  ],
  // Shrinks a dune to a mound 48 to 77 to either side of its middle and 13 to 26 high.
  hedge: (roll) => at(0, 0, 0.32, dune(roll)),
  // Placed by hand along the strip. The three columns sink and shorten together: 120 high at 44,
  // 94 at 50 and 68 at 56.
  trees: (loop) => [
    loop.put(120, 54, brokenGate, 1.15),
    ...[330, 372, 1010].map((x, index) => loop.put(x, 44 + index * 6, column(120 - index * 26))),
    loop.put(700, 60, fallenIdol, 1.1),
    loop.put(560, 46, broadTree(POPLAR, 0x7a4a34), 0.95),
    loop.put(1170, 62, palm, 1.5),
    loop.put(1120, 52, palm, 1.2),
    loop.put(930, 58, tent, 0.95),
    ...[440, 820, 1330].map((x) => loop.put(x, 70, rock(STONE), 0.85)),
    loop.put(1420, 50, column(96)),
    loop.put(1375, 66, tent, 0.8),
  ],
  // The palm is drawn first, so the gate stands in front of its trunk.
  landmark: (roll) => [at(48, 0, 0.66, palm(roll)), at(-20, 0, 0.62, brokenGate(roll))],
  soil: { light: 0xffe0a0, base: 0xf4c27a, dark: 0xd6935a },
  road: { light: 0xffe9c8, base: 0xe8b27c, dark: 0xb87650 },
  water: { light: 0xb4f4dc, base: 0x3fc4bc, dark: 0x1c8c9c },
  grass: [0xb08a48, 0xcaa654, 0xe8cf78],
  // The edges of road and water are functions of x, and shifted moves them down for positive
  // amounts. Each pair bounds a band: the rocks keep 26 below the road and 22 above the water, so
  // the ground between must be deeper than 48 for the limits to stay in order.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(26, level(70), shifted(roadTop, -10), ripples),
    ...loop.scatter(30, shifted(roadBottom, 18), shifted(waterTop, -20), ripples),
    ...loop.scatter(6, shifted(roadBottom, 26), shifted(waterTop, -22), rock(STONE), [0.35, 0.6]),
    ...loop.scatter(5, shifted(waterTop, -14), shifted(waterTop, -4), palm, [0.42, 0.52]),
    ...loop.scatter(16, shifted(waterTop, -8), shifted(waterTop, 6), tuft(0x3f8f4c, 0x6fb24c, 0xa8d468), [0.9, 1.5]),
    ...loop.scatter(9, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x6a9a4c, 0xf6e0a0)),
    ...loop.scatter(4, shifted(waterTop, 40), shifted(waterBottom, -30), () =>
      ellipse(0, 0, 60, 9, { fill: halo(WHITE, 0.5) }),
    ),
  ],
  foreground: {
    bank: 0xb06a48,
    // Rock and tuft first take their colours and return a motif, which is called at once with the
    // roll.
    motif: (roll) => [rock({ light: 0xd89a68, base: 0x9c5a48, dark: 0x6a3a3c })(roll), tuft(0x8a6a3c, 0xb08a48)(roll)],
  },
  flake: picture(22, 5, () => ellipse(11, 2.5, 11, 1.6, { fill: alpha(0xfff0c8, 0.75) })),
};
