/*
 * Draws small keepsakes on a square canvas of 100 units. `picture` receives the drawing as a
 * function, so the shapes are built when `body` is first read, while the red, gold and gilt values
 * are made once at load and shared. Elements are painted in list order: a later one covers an
 * earlier one, so moving an entry changes what is hidden. Shapes that recur within a picture, such
 * as coins, petals and ducks, come from small helpers that return markup.
 */
import { alpha, darken, lighten, shades, type Tone } from "./color";
import { halo, radial, vertical } from "./gradients";
import { icon, type Subject } from "./icon";
import { luckyCloud } from "./ornaments";
import { type Picture, picture } from "./picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "./svg";

/**
 * The shapes are written in plain numbers on a grid of 100, so another value here would crop or
 * widen the canvas without scaling the drawings.
 */
const SIDE = 100;
const RED = shades("red");
const GOLD = shades("gold");
/**
 * Shared by the seal of the closed envelope, the coins of the open one and the stand of the
 * candle, so a change here shows in three pictures.
 */
const gilt = vertical(lighten(GOLD.light, 0.4), GOLD.base, GOLD.dark);
/**
 * Spread after `fill: gilt`. It must not gain a fill of its own, which would replace the gradient.
 */
const GILT_RIM = { stroke: darken(GOLD.dark, 0.45), strokeWidth: 1.4, strokeLinejoin: "round" };

/** Money in red paper, given for luck. */
export const redEnvelope: Picture = picture(SIDE, SIDE, () => {
  // Darker than the reds in the fills, so that the flap's edge still shows where it lies on a body
  // of nearly the same colour.
  const rim = { stroke: darken(RED.dark, 0.45), strokeWidth: 2.4, strokeLinejoin: "round" };
  // The flap reuses the body's left and right edges, 17 and 17 + 66 = 83, so both outlines
  // coincide. Its tip is at y 50 and the gold line follows it 5 lower, at 55. The seal comes after
  // both, to cover the tip, and its square is centred on it: 43.5 + 11 / 2 = 49.
  return [
    rect(17, 4, 66, 92, { rx: 7, fill: vertical(lighten(RED.base, 0.15), RED.base, darken(RED.dark, 0.1)), ...rim }),
    path("M17 12Q17 4 24 4H76Q83 4 83 12V30Q66 50 50 50T17 30Z", { fill: vertical(RED.light, RED.base), ...rim }),
    path("M22 36Q36 55 50 55T78 36", { fill: "none", stroke: GOLD.base, strokeWidth: 1.8 }),
    circle(50, 49, 15, { fill: gilt, ...GILT_RIM }),
    rect(44.5, 43.5, 11, 11, { fill: darken(RED.dark, 0.2), stroke: GOLD.dark, strokeWidth: 1.4 }),
    path("M26 88V78M26 88H36M74 88V78M74 88H64", { fill: "none", stroke: GOLD.base, strokeWidth: 2 }),
  ];
});

/** The same with its flap up, and the coins that it held coming out. */
export const openRedEnvelope: Picture = picture(SIDE, SIDE, () => {
  const rim = { stroke: darken(RED.dark, 0.45), strokeWidth: 2.4, strokeLinejoin: "round" };
  // The square hole has sides of two thirds of the radius and is centred by starting a third of
  // the radius before the middle. For a radius of 12 it begins 4 to the left and 4 above, and is 8
  // wide.
  const coin = (x: number, y: number, r: number) => [
    circle(x, y, r, { fill: gilt, ...GILT_RIM }),
    rect(x - r / 3, y - r / 3, (2 * r) / 3, (2 * r) / 3, { fill: darken(RED.dark, 0.2), stroke: GOLD.dark }),
  ];
  // Painted from back to front: raised flap, two side coins, the larger middle coin over them,
  // then the front of the envelope. The middle coin reaches y 48 + 17 = 65 and the front's edge
  // dips to 64, so the coin's lowest bit is tucked in. The flap's shape goes on down to 70, behind
  // that edge, so that no gap opens between the two.
  return [
    path("M17 46Q33 12 50 12T83 46V70H17Z", { fill: vertical(RED.dark, darken(RED.dark, 0.35)), ...rim }),
    coin(34, 42, 12),
    coin(66, 42, 12),
    coin(50, 48, 17),
    path("M17 46Q34 64 50 64T83 46V89Q83 96 76 96H24Q17 96 17 89Z", {
      fill: vertical(lighten(RED.base, 0.15), RED.base, darken(RED.dark, 0.1)),
      ...rim,
    }),
    path("M22 56Q36 69 50 69T78 56", { fill: "none", stroke: GOLD.base, strokeWidth: 1.8 }),
    path("M26 88V78M26 88H36M74 88V78M74 88H64", { fill: "none", stroke: GOLD.base, strokeWidth: 2 }),
  ];
});

/** A candle of red wax, as it burns at weddings and through long nights. */
export const redCandle: Picture = picture(SIDE, SIDE, () => [
  circle(50, 22, 30, { fill: halo(0xffd27a, 0.95) }),
  path("M22 88Q22 78 34 78H66Q78 78 78 88Q78 96 50 96T22 88Z", { fill: gilt, ...GILT_RIM }),
  path("M30 70H70L64 82H36Z", { fill: gilt, ...GILT_RIM }),
  path("M37 40Q50 32 63 40V56Q66 60 64 66Q61 68 60 62V72H40V58Q37 66 34 60Q33 54 37 50Z", {
    fill: vertical(lighten(RED.base, 0.25), RED.base, RED.dark),
    stroke: darken(RED.dark, 0.45),
    strokeWidth: 2,
    strokeLinejoin: "round",
  }),
  path("M50 38V31", { stroke: 0x3a1c14, strokeWidth: 2.4 }),
  path("M50 4Q62 18 58 27Q55 33 50 33T42 27Q38 18 50 4Z", { fill: vertical(0xfff6c8, 0xffc23a, 0xf4742a) }),
  path("M50 17Q55 24 53 29Q50 32 47 29Q45 24 50 17Z", { fill: 0xfffbe6 }),
]);

/** A lotus in bloom on its leaf. */
export const pinkLotus: Picture = picture(SIDE, SIDE, () => {
  const { light, base, dark } = shades("pink");
  // A petal is drawn upright with its foot at the origin and its tip at -60. SVG applies the
  // transform from right to left: it is scaled, then turned about its foot, then moved to (50,
  // 80). Another order would swing the petals away from their common foot. A larger `pale`
  // lightens the middle colour.
  const petal = (turn: number, size: number, pale: number) =>
    path("M0 0C-17-14-17-42 0-60C17-42 17-14 0 0Z", {
      fill: vertical(base, lighten(light, pale), 0xffffff),
      stroke: darken(dark, 0.1),
      strokeWidth: 1.8,
      transform: `translate(50 80) rotate(${turn}) scale(${size})`,
    });
  // Leaf first, then seven outer petals, then five paler and smaller inner ones. Both lists run
  // from the widest turn to 0, so the upright petal ends on top of its ring. Petals shrink as they
  // lean: an outer one at 78 degrees gets 1.06 - 78 / 300 = 0.8, the upright one 1.06, which puts
  // its tip at y 80 - 63.6 = 16.4.
  return [
    ellipse(50, 84, 46, 12, { fill: vertical(0x6cd08a, 0x23754e), stroke: 0x124a34, strokeWidth: 2 }),
    [-78, 78, -52, 52, -26, 26, 0].map((turn) => petal(turn, 1.06 - Math.abs(turn) / 300, 0.2)),
    [-62, 62, -34, 34, 0].map((turn) => petal(turn, 0.74 - Math.abs(turn) / 500, 0.6)),
  ];
});

/** The full moon over a cloud, with the tree that grows there. */
export const fullMoon: Picture = picture(SIDE, SIDE, () => [
  circle(50, 48, 50, { fill: halo(0xffe9b0, 0.9) }),
  circle(50, 48, 38, { fill: radial(0xfffdf0, 0xfff2c4, 0xf0cf84), stroke: 0xb98a3c, strokeWidth: 2 }),
  group(
    { fill: 0xd8a95c, opacity: 0.55 },
    path("M56 74Q60 56 54 42Q62 46 62 60L66 74Z", {}),
    [
      [44, 36, 13],
      [60, 30, 14],
      [70, 42, 10],
    ].map(([x = 0, y = 0, radius = 0]) => ellipse(x, y, radius, radius * 0.66, {})),
  ),
  luckyCloud(40, 84, 74, vertical(0xffffff, 0xc6dcf4), 0x5a7ca4),
]);

/** Dew on a lotus leaf. */
export const dew: Picture = picture(SIDE, SIDE, () => [
  ellipse(50, 76, 47, 19, { fill: vertical(0x8ce89c, 0x2f8f5a), stroke: 0x14513a, strokeWidth: 2.4 }),
  path("M50 78L8 72M50 78L26 92M50 78L74 92M50 78L92 72M50 78L30 61M50 78L70 61", {
    stroke: 0x1f7048,
    strokeWidth: 1.6,
  }),
  path("M50 4Q78 38 76 56Q73 80 50 80T24 56Q22 38 50 4Z", {
    fill: vertical(0xf2ffff, 0x7fe6f4, 0x2a9fd0),
    stroke: 0x0f5c80,
    strokeWidth: 2.6,
  }),
  path("M35 52Q36 42 43 33", { fill: "none", stroke: 0xffffff, strokeWidth: 5, strokeLinecap: "round" }),
  ellipse(54, 68, 12, 6, { fill: 0xe6ffff, opacity: 0.7 }),
]);

/**
 * The colours in which the two ducks differ; their shapes are the same.
 */
interface Plumage {
  head: number;
  breast: number;
  back: number;
  /** The upright feather of the drake. */
  sail?: number;
}

/**
 * Draws a duck that looks to the right, its beak ending at x 58. It returns bare markup, so the
 * caller can mirror it: under `translate(100) scale(-1 1)` an x becomes 100 - x, and that beak
 * ends at 42, so the heads of the pair overlap.
 */
function duck({ head, breast, back, sail }: Plumage): Markup {
  const line = { stroke: 0x4a2430, strokeWidth: 1.8, strokeLinejoin: "round" };
  // Tail and back come first, then the sail, then the breast, which hides the sail's foot, and the
  // head with its details last. The sail is tested against undefined and not for truth, because 0
  // is a valid colour, black. Without a sail, `false` takes its place in the list.
  return [
    path("M6 64L0 48L18 54Z", { fill: back, ...line }),
    path("M5 66Q8 50 26 52Q36 54 42 62L48 82Q34 92 18 88Q6 82 5 66Z", {
      fill: vertical(lighten(back, 0.3), back),
      ...line,
    }),
    sail !== undefined &&
      path("M12 60Q10 36 28 30Q34 44 28 64Z", { fill: vertical(lighten(sail, 0.4), sail), ...line }),
    path("M24 84Q26 62 34 52Q32 36 42 30L50 46Q52 74 44 86Q34 92 24 84Z", { fill: vertical(head, breast), ...line }),
    path("M24 34Q26 18 40 18Q50 20 50 32Q48 44 38 44Q30 44 24 34Z", {
      fill: vertical(lighten(head, 0.25), head),
      ...line,
    }),
    path("M26 36Q34 26 44 32Q38 40 30 42Z", { fill: 0xfff6e6 }),
    path("M48 28L58 34L48 38Z", { fill: 0xf4683a, ...line }),
    circle(42, 29, 2, { fill: 0x241418 }),
  ];
}

/** Mandarin ducks, who stay together for life. */
export const mandarinDucks: Picture = picture(SIDE, SIDE, () => [
  ellipse(50, 88, 48, 9, { fill: alpha(0x8fdcf4, 0.75) }),
  group({ transform: "translate(100) scale(-1 1)" }, duck({ head: 0xb89078, breast: 0xd8b89c, back: 0x9a7868 })),
  duck({ head: 0x2f8f78, breast: 0x8a4a9c, back: 0x3f7cc0, sail: 0xf49a2a }),
  path("M8 92Q20 86 32 92T56 92T80 92T94 90", {
    fill: "none",
    stroke: 0xffffff,
    strokeWidth: 2.4,
    strokeLinecap: "round",
  }),
  times(2, (index) => circle(46 + index * 8, 10, 4.6, { fill: 0xf0486c })),
  path("M41.6 11.4L50 22L58.4 11.4Z", { fill: 0xf0486c }),
]);

/** A pot of purple clay, with tea in it. */
export const clayTeapot: Picture = picture(SIDE, SIDE, () => {
  // For the closed shapes: spout, body, lid and knob. The handle is an open line and needs a
  // stroke in place of a fill.
  const clay = {
    fill: vertical(0xd08a68, 0x9a4c34, 0x5a2418),
    stroke: 0x34120c,
    strokeWidth: 2.6,
    strokeLinejoin: "round",
  };
  // The handle is one curve stroked twice, dark at 11 and then clay at 6, which leaves an outline
  // of (11 - 6) / 2 = 2.5 on either side. Both strokes must keep the same path. The body is drawn
  // after the handle and the spout, to cover the spout's foot and the handle's lower end.
  return [
    path("M38 22Q30 14 38 6M52 20Q44 12 52 2", {
      fill: "none",
      stroke: alpha(0xffffff, 0.75),
      strokeWidth: 3,
      strokeLinecap: "round",
    }),
    path("M74 48Q98 40 95 60Q92 78 70 78", { fill: "none", stroke: 0x34120c, strokeWidth: 11, strokeLinecap: "round" }),
    path("M74 48Q98 40 95 60Q92 78 70 78", { fill: "none", stroke: 0x9a4c34, strokeWidth: 6, strokeLinecap: "round" }),
    path("M26 74Q12 66 10 48L2 40L14 38Q20 54 32 58Z", clay),
    path("M18 66Q20 42 50 42T82 66Q82 90 66 92H34Q18 90 18 66Z", clay),
    path("M30 44Q34 32 50 32T70 44Q50 50 30 44Z", clay),
    circle(50, 29, 5.5, clay),
    path("M28 62Q32 52 42 50", { fill: "none", stroke: 0xf0c0a4, strokeWidth: 3.4, strokeLinecap: "round" }),
  ];
});

/** A slip of jade that holds a teaching, with a sign of what it teaches carved in it. */
export const jadeSlip = (sign: Subject, tone: Tone = "jade"): Picture =>
  picture(SIDE, SIDE, () => {
    const { light, base, dark } = shades(tone);
    // The tassel and the slip spread this in; the tassel then sets `strokeWidth` again after the
    // spread, so that 1.4 wins over 2.4.
    const line = { stroke: darken(dark, 0.45), strokeWidth: 2.4, strokeLinejoin: "round" };
    // Cord and tassel stay red whatever the tone of the slip.
    const cord = { fill: "none", stroke: RED.base, strokeWidth: 3.4, strokeLinecap: "round" };
    // Everything is laid out upright and tilted together by 8 degrees about the centre. The cord
    // starts at y 12, below the slip's top edge at 6, so the slip drawn later hides its end. The
    // sign sits in the middle of the pale panel: 28 + 44 / 2 = 50 across and 24 + 62 / 2 = 55
    // down.
    return group(
      { transform: "rotate(8 50 50)" },
      path("M50 12Q66-2 78 12T84 34", cord),
      path("M80 32H88L91 58H77Z", { fill: vertical(RED.light, RED.base, RED.dark), ...line, strokeWidth: 1.4 }),
      path("M28 6H72Q72 14 78 14V86Q72 86 72 94H28Q28 86 22 86V14Q28 14 28 6Z", {
        fill: vertical(lighten(light, 0.55), lighten(base, 0.25), base),
        ...line,
      }),
      rect(28, 24, 44, 62, { rx: 3, fill: alpha(0xffffff, 0.28), stroke: alpha(dark, 0.6), strokeWidth: 1.4 }),
      circle(50, 15, 4, { fill: darken(dark, 0.3) }),
      icon(sign, 50, 55, 42, darken(dark, 0.3)),
    );
  });
