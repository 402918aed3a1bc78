/*
 * Draws the refining screen's art as vector pictures: the furnace, the hall round it, and small
 * round seats, orbs and a plus sign. The furnace parts and the pillar are built once as constants
 * when the module loads, and the picture callbacks then stack them in painting order, so a later
 * entry covers an earlier one. Parts that face each other are drawn for the left and reflected.
 * The seats and the orbs come in pairs of equal size, so the second picture of a pair lines up
 * when it is laid over the first.
 */
import { FURNACE } from "@/items/refining/refiningArt";
import { colors } from "@/widgets/theme/tokens";
import { alpha, BLACK, shades, WHITE } from "../../art/color";
import { blur, glow, outline } from "../../art/filters";
import { halo, horizontal, metal, radial, vertical } from "../../art/gradients";
import { glints, luckyCloud } from "../../art/ornaments";
import { atResolution, picture } from "../../art/picture";
import { circle, clipped, ellipse, group, type Markup, path, polar, rect, times } from "../../art/svg";

/**
 * The paths below are written with fixed numbers for a centre line at x = 160, while mirroring
 * uses the width and the round parts use windowX. These agree only while the width is 320 and
 * windowX is 160, so changing FURNACE alone would pull the parts apart.
 */
const { width, height, windowX: middle, windowY } = FURNACE;
const EMBER = shades("orange");
const GOLD = metal("gold");
/** Old bronze, lit from the left. */
const PATINA = horizontal(0x12403c, [0.28, 0x58b39a], [0.5, 0x2e8272], 0x0c2b2c);
/**
 * Attributes for an open stroke. The fill must be none, or curves such as the handle's groove
 * would be filled in as solid shapes. Callers may spread the result and override parts of it, as
 * the hall's dashed ring does with its line caps.
 */
const line = (stroke: number | string, strokeWidth: number) =>
  ({
    fill: "none",
    stroke,
    "stroke-width": strokeWidth,
    "stroke-linecap": "round",
    "stroke-linejoin": "round",
  }) as const;

/** The left half as drawn, and its mirror image. */
const mirrored = (...half: Markup[]) => [half, group({ transform: `translate(${width} 0) scale(-1 1)` }, ...half)];

/**
 * Used twice, once as the filled body and once as the clip for its shading, so the two edges can't
 * drift apart.
 */
const BELLY = "M84 128H236Q274 160 270 204Q262 278 160 284Q58 278 50 204Q46 160 84 128Z";

/**
 * The middle leg is symmetrical about x = 160 and is drawn once, while the side leg is reflected.
 * The tops of the legs reach up behind the belly, which is painted after them and hides the joins.
 */
const legs = [
  path("M146 270h28l-4 48h-20z", { fill: shades("bronze").dark }),
  mirrored(
    path("M74 244Q56 270 76 296Q84 312 66 326Q60 336 76 336H98Q104 330 100 318Q98 298 118 272Z", { fill: GOLD }),
    path("M74 336v-7M84 336v-8M82 262q-8 12 4 20q10 -2 6 -12", line(colors.goldDark, 2)),
  ),
];

/**
 * The roots of the handles, near x = 66 to 80, lie under the belly's edge, so the handles must
 * stay before the belly in the furnace's list.
 */
const handles = mirrored(
  path("M66 176Q26 170 28 128Q30 104 12 92Q40 84 48 116Q50 146 80 146Z", { fill: GOLD }),
  path("M58 160Q38 150 38 122", line(colors.goldDark, 2)),
);

/**
 * The shading rectangle and the two gold bands run from x = 40 to 280, wider than the belly, and
 * the clip trims them to its curve. The shading is dark at the top, clear from 20% to 65% of the
 * height, and glows with ember colour at the foot.
 */
const belly = [
  path(BELLY, { fill: PATINA }),
  clipped(
    path(BELLY, {}),
    rect(40, 128, 240, 160, {
      fill: vertical(alpha(BLACK, 0.3), [0.2, alpha(BLACK, 0)], [0.65, alpha(BLACK, 0)], alpha(EMBER.base, 0.55)),
    }),
    path("M40 140Q160 158 280 140", line(colors.gold, 3)),
    path("M40 246Q160 284 280 246", line(colors.gold, 3)),
  ),
  mirrored(luckyCloud(82, 200, 46, colors.gold, colors.goldDark)),
];

/**
 * The four vents follow the dome: indexes 0 and 3 sit at y = 100 and the inner two at 92. The nine
 * hooks of the rim pattern start at 90, 106 and so on up to 218, and the last one ends at 229.
 */
const lid = [
  path("M92 112Q100 66 160 60Q220 66 228 112Z", { fill: PATINA }),
  mirrored(path("M146 62Q122 80 120 110", line(colors.gold, 2))),
  [106, 142, 178, 214].map((x, index) => ellipse(x, index % 3 ? 92 : 100, 4, 7, { fill: EMBER.base })),
  path("M160 34Q148 54 112 54Q122 68 160 68Q198 68 208 54Q172 54 160 34Z", { fill: GOLD }),
  circle(middle, 26, 13, { fill: radial(shades("red").light, shades("red").base, shades("red").dark) }),
  path("M62 102Q70 112 84 110H236Q250 112 258 102Q258 132 236 132H84Q62 132 62 102Z", { fill: GOLD }),
  times(9, (index) => path(`M${90 + index * 16} 127v-11h11v7h-6`, line(colors.goldDark, 1.6))),
];

/**
 * Twelve studs at steps of 30 degrees make a full turn, on radius 46, halfway between the gold
 * disc's edge at 52 and the opening's at 40.
 */
const fireWindow = [
  circle(middle, windowY, 52, { fill: GOLD, stroke: colors.goldDark, "stroke-width": 2 }),
  times(12, (index) => circle(...polar(middle, windowY, 46, index * 30), 2.4, { fill: colors.goldDark })),
  circle(middle, windowY, 40, {
    fill: radial(EMBER.base, [0.55, 0x8c2410], 0x240806),
    stroke: colors.goldDark,
    "stroke-width": 3,
  }),
];

/** A three-legged bronze furnace with a round window. The page lights the fire. */
export const furnace = picture(width, height, () => [
  ellipse(middle, 334, 132, 14, { fill: alpha(BLACK, 0.5) }),
  ellipse(middle, 326, 80, 22, { fill: halo(EMBER.base, 0.9) }),
  outline(colors.outline, 2, legs, handles, belly, lid),
  fireWindow,
  blur(3, path("M72 166Q62 186 64 206", line(alpha(WHITE, 0.45), 5))),
]);

/**
 * Drawn against the left edge; the hall adds a copy reflected about its width of 540. The floor is
 * painted later and covers the shaft's foot.
 */
const pillar = [
  rect(0, 0, 22, 450, { fill: horizontal(0x2a0f12, 0x5c2220, 0x1c0a0d) }),
  [60, 420].map((y) => rect(0, y, 25, 10, { fill: colors.goldDark })),
];

/** The hall round the furnace: a warm glow, and a floor ringed like an altar. */
export const cave = atResolution(
  picture(540, 756, () => [
    rect(0, 0, 540, 756, { fill: vertical(0x0d1626, [0.55, 0x2c2138], 0x0d1420) }),
    circle(270, 290, 290, { fill: halo(EMBER.base, 0.42) }),
    circle(270, 270, 178, line(alpha(colors.gold, 0.22), 2)),
    circle(270, 270, 164, {
      ...line(alpha(colors.gold, 0.16), 10),
      "stroke-linecap": "butt",
      "stroke-dasharray": "26 12",
    }),
    pillar,
    group({ transform: "translate(540 0) scale(-1 1)" }, pillar),
    path("M0 440Q270 380 540 440V756H0Z", { fill: vertical(0x35293a, [0.4, 0x1b1c2b], 0x0d1420) }),
    [170, 260, 370].map((radius) =>
      ellipse(270, 410 + radius * 0.16, radius, radius * 0.24, line(alpha(colors.gold, 0.16), 2)),
    ),
    glints(540, 420, 22, EMBER.light, "embers"),
  ]),
  1,
);

export const seat = picture(88, 88, () => [
  circle(44, 44, 42, { fill: metal("bronze"), stroke: colors.outline, "stroke-width": 2 }),
  circle(44, 44, 37, { fill: radial(colors.panelBottom, colors.well) }),
]);

/**
 * Holds just the lit ring. Its stroke spans radius 37 to 41, which falls on the rim that the plain
 * seat leaves round its inner disc.
 */
export const litSeat = picture(88, 88, () => glow(EMBER.base, 2, circle(44, 44, 39, line(EMBER.light, 4))));

export const plus = picture(36, 36, () => path("M18 5v26M5 18h26", line(shades("green").base, 7)));

export const orb = picture(90, 90, () => circle(45, 45, 41, { fill: radial(colors.panelBottom, colors.well) }));

/**
 * The middle is left unfilled, so whatever lies beneath the glass shows through.
 */
export const orbGlass = picture(90, 90, () => [
  circle(45, 45, 41, { fill: "none", stroke: GOLD, "stroke-width": 5 }),
  path("M19 36Q24 20 40 16", line(alpha(WHITE, 0.55), 4)),
]);
