/*
 * Draws three festive pictures of 100 by 100 units, each layered from back to front. Their reds
 * and golds derive from two sets of shades, so changing a tone recolours them together, while the
 * lights keep fixed colours. The gilt fill and its rim are shared by the trim of all three.
 */
import { darken, lighten, shades } from "./color";
import { halo, vertical } from "./gradients";
import { type Picture, picture } from "./picture";
import { circle, ellipse, group, path, rect, star, times } from "./svg";

const SIDE = 100;
const RED = shades("red");
const GOLD = shades("gold");
/**
 * SVG fits this to the box of each shape, so a band 8 high shows the same run from pale to dark
 * gold as a long ribbon.
 */
const gilt = vertical(lighten(GOLD.light, 0.4), GOLD.base, GOLD.dark);
const GILT_RIM = { stroke: darken(GOLD.dark, 0.45), strokeWidth: 1.4, strokeLinejoin: "round" };

/** A lit lantern of red silk, with its tassel. */
export const redLantern: Picture = picture(SIDE, SIDE, () => [
  path("M50 2V10M50 74V80", { stroke: GOLD.base, strokeWidth: 3, strokeLinecap: "round" }),
  times(5, (index) =>
    path(`M${44 + index * 3} 80Q${43 + index * 3.5} 90 ${42 + index * 4} 98`, {
      fill: "none",
      stroke: index % 2 ? GOLD.base : RED.base,
      strokeWidth: 2.6,
      strokeLinecap: "round",
    }),
  ),
  ellipse(50, 42, 42, 30, {
    fill: vertical(RED.light, RED.base, darken(RED.dark, 0.1)),
    stroke: darken(RED.dark, 0.45),
    strokeWidth: 2,
  }),
  ellipse(50, 42, 30, 26, { fill: halo(0xffd27a, 0.9) }),
  path("M50 12V72M36 14Q22 42 36 70M64 14Q78 42 64 70M26 18Q6 42 26 66M74 18Q94 42 74 66", {
    fill: "none",
    stroke: darken(RED.dark, 0.15),
    strokeWidth: 1.4,
    opacity: 0.75,
  }),
  rect(32, 8, 36, 8, { rx: 3, fill: gilt, ...GILT_RIM }),
  rect(32, 68, 36, 8, { rx: 3, fill: gilt, ...GILT_RIM }),
]);

/** A box of brocade, tied with a golden cord whose knot hangs over its front. */
export const giftBox: Picture = picture(SIDE, SIDE, () => {
  const rim = { stroke: darken(RED.dark, 0.5), strokeWidth: 2, strokeLinejoin: "round" };
  // Called twice to outline a ring: 7.4 wide in dark gold under 4.6 in gold leaves 1.4 on each
  // side, the same as GILT_RIM.
  const loop = (strokeWidth: number, stroke: number) => circle(31, 46, 9, { fill: "none", strokeWidth, stroke });
  const half = [
    path("M46 60L36 91L42 89L47 92L51 62Z", { fill: gilt, ...GILT_RIM }),
    [loop(7.4, darken(GOLD.dark, 0.45)), loop(4.6, GOLD.base)],
    path("M18 82V90H26", { fill: "none", stroke: GOLD.base, strokeWidth: 2 }),
  ];
  // The halves precede the diamond of the knot, which covers the inner parts of the loops and the
  // tops of the tails.
  return [
    path("M10 50H90V97H10Z", { fill: vertical(RED.base, darken(RED.dark, 0.15)), ...rim }),
    path("M19 10H81L96 30H4Z", { fill: vertical(RED.light, lighten(RED.base, 0.25)), ...rim }),
    path("M44 10H56L58 30H42Z", { fill: gilt, ...GILT_RIM }),
    path("M4 30H96V50H4Z", { fill: vertical(lighten(RED.base, 0.1), RED.dark), ...rim }),
    [half, group({ transform: `translate(${SIDE}) scale(-1 1)` }, half)],
    path("M50 28L68 46L50 64L32 46Z", { fill: gilt, ...GILT_RIM }),
    path("M50 37L59 46L50 55L41 46ZM45.5 41.5L54.5 50.5M54.5 41.5L45.5 50.5", {
      fill: "none",
      stroke: darken(GOLD.dark, 0.3),
      strokeWidth: 2,
    }),
  ];
});

/** A string of crackers, lit at its end. */
export const crackerString: Picture = picture(SIDE, SIDE, () => {
  const rim = { stroke: darken(RED.dark, 0.5), strokeWidth: 1.6 };
  // A side of 1 or -1 picks right or left. The tilt applies before the flip, so both outer ends
  // hang down alike. Row 0 sits at y = 20 and row 4 at 20 + 54 = 74.
  const cracker = (row: number, side: number) =>
    group(
      { transform: `translate(50 ${20 + row * 13.5}) scale(${side} 1) rotate(24)` },
      rect(3, -5.5, 30, 11, { rx: 3, fill: vertical(RED.light, RED.base, RED.dark), ...rim }),
      rect(7, -5.5, 4, 11, { fill: gilt }),
      rect(26, -5.5, 4, 11, { fill: gilt }),
    );
  // Counting down from row 4 paints the lowest pair first, so each higher pair overlaps the one
  // below.
  return [
    path("M50 2V86", { stroke: GOLD.base, strokeWidth: 3, strokeLinecap: "round" }),
    times(5, (row) => [cracker(4 - row, 1), cracker(4 - row, -1)]),
    path("M40 4H60L56 16H44Z", { fill: gilt, ...GILT_RIM }),
    circle(50, 88, 16, { fill: halo(0xffd060, 0.9) }),
    star(50, 88, 11, 4, 8, { fill: 0xfff2b0, stroke: 0xf08a2c, strokeWidth: 1.4 }),
  ];
});
