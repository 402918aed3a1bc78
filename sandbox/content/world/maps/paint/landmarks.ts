/*
 * Builds the standing things of the landscapes: stones, lanterns, buildings, a fence, a boat and
 * crystals. Each exported function takes colours or a glow and returns a motif, drawn round the
 * origin with its foot near y = 0 and its height in negative y. The caller then places and scales
 * that motif. Parts are listed from back to front, so their order decides what hides what. Only
 * the rock and the crystals vary from one drawing to the next; the others ignore the dice. The
 * roof and the paper lantern are shared pieces that return plain markup, which the larger motifs
 * set in place with `at`.
 */
import { alpha, darken, lighten, mix, type Shades, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { circle, clipped, ellipse, group, type Markup, path, rect, times } from "../../../art/svg";
import { at, type Motif } from "./brush";
import { groundShadow } from "./plants";

const LACQUER = 0xc8412f;
const GILT = 0xf3c65a;
const LAMPLIGHT = 0xffd27a;
const LIGHT_POST = horizontal(darken(LACQUER, 0.3), LACQUER, lighten(LACQUER, 0.2));

/** A boulder, with moss or snow on top if a `cover` is given. */
export function rock(stone: Shades, cover?: number): Motif {
  return (roll) => {
    // The three faces and the cover below are all built from these numbers. The peak is fixed at x
    // = -9 and x = 12, so `left` must stay well below -9 and `right` well above 12, or the faces
    // fold over each other.
    const [left, top, right] = [-roll(24, 34), -roll(24, 38), roll(24, 36)];
    const outline = `M${left} 0L${left + 5} ${top * 0.55}L-9 ${top}L12 ${top + 3}L${right - 4} ${top * 0.45}L${right} 0Q0 8 ${left} 0Z`;
    return [
      groundShadow(46, 0.55),
      path(outline, { fill: stone.base, stroke: stone.base, strokeWidth: 3, strokeLinejoin: "round" }),
      path(`M${left - 1} 1L${left + 4} ${top * 0.55}L-9 ${top}L-4 ${top * 0.5}L5 5Q-14 5 ${left} 1Z`, {
        fill: stone.dark,
      }),
      path(`M-9 ${top}L12 ${top + 3}L${right - 4} ${top * 0.45}L10 ${top * 0.4}L-4 ${top * 0.5}Z`, {
        fill: stone.light,
      }),
      cover !== undefined &&
        path(
          `M-20 ${top + 11}Q-12 ${top - 7} 4 ${top - 3}Q16 ${top - 2} 21 ${top + 11}Q13 ${top + 8} 8 ${top + 12}Q0 ${top + 7}-6 ${top + 13}Q-12 ${top + 8}-20 ${top + 11}Z`,
          { fill: cover },
        ),
    ];
  };
}

/** A tiled roof with upturned eaves, whose lower edge is on the origin. */
function roof(half: number, height: number, color: number, ridge = half * 0.45): Markup {
  // The eave tips are at 14 above the origin and the middle of the lower edge is at 0. This
  // outline is both painted and used to clip the ribs, and the gilt line below repeats its eave
  // points, so a change to the eaves belongs in both paths.
  const shape = path(
    `M${-half} -14Q${-half * 0.6} -8 ${-ridge} ${-height}H${ridge}Q${half * 0.6} -8 ${half} -14Q${half - 6} 0 ${half * 0.7} 0H${-half * 0.7}Q${6 - half} 0 ${-half} -14Z`,
    { fill: vertical(lighten(color, 0.3), color) },
  );
  // The ribs fan out from the ridge to the lower edge. With half = 90 and ridge = 28 they are 4
  // apart at the top and 12 apart at the bottom, the outermost ending at x = 84. There the eave
  // already curves upward, which is why the ribs need clipping.
  const ribs = times(15, (index) => `M${((index - 7) * ridge) / 7} ${-height}L${((index - 7) * half) / 7.5} 0`);
  return [
    shape,
    clipped(shape, path(ribs.join(""), { stroke: alpha(darken(color, 0.4), 0.4), strokeWidth: 1.2 })),
    path(`M${-half} -14Q${6 - half} 0 ${-half * 0.7} 0H${half * 0.7}Q${half - 6} 0 ${half} -14`, {
      fill: "none",
      stroke: GILT,
      strokeWidth: 2,
    }),
    rect(-ridge - 3, -height - 3, ridge * 2 + 6, 5, { rx: 2.5, fill: darken(color, 0.2) }),
  ];
}

/**
 * Hangs down from the origin, from the cord's top at 0 to the tassel's end at 38, so callers place
 * it at the point it hangs from.
 */
function paperLantern(glow = 0.5): Markup {
  return [
    circle(0, 16, 44, { fill: halo(LAMPLIGHT, glow) }),
    path("M0 0V38", { stroke: GILT, strokeWidth: 1.6 }),
    rect(-4.5, 5, 9, 23, { fill: GILT }),
    ellipse(0, 16.5, 11, 9.5, { fill: 0xee4a32 }),
    ellipse(0, 16.5, 6, 8.5, { fill: halo(0xffe9a6) }),
  ];
}

/**
 * The glow sets the lantern's halo and, at 0.6 of its strength, the pool of light on the ground:
 * 0.5 gives 0.3 there.
 */
export function lanternPost(glow: number): Motif {
  return () => [
    groundShadow(26),
    ellipse(24, 4, 80, 22, { fill: halo(LAMPLIGHT, glow * 0.6) }),
    path("M0 0V-104M-7-94H30M0-76L17-94", { stroke: 0x5b3a2c, strokeWidth: 4.5, strokeLinecap: "round" }),
    at(25, -93, 1, paperLantern(glow)),
  ];
}

export function stoneLantern(stone: Shades, cap = stone.dark): Motif {
  const fill = horizontal(stone.dark, stone.base, stone.light);
  return () => [
    groundShadow(32),
    path("M-15 0V-6H-6V-27H-13V-32H-9V-48H9V-32H13V-27H6V-6H15V0Z", { fill }),
    circle(0, -40, 36, { fill: halo(LAMPLIGHT, 0.6) }),
    rect(-5, -45, 10, 11, { rx: 2, fill: 0xfff0b4 }),
    path("M-23-53Q-10-51-2-63H2Q10-51 23-53Q19-46 12-47H-12Q-19-46-23-53Z", { fill: cap }),
    circle(0, -65, 3.5, { fill: cap }),
  ];
}

/** An open pavilion on a plinth, about 170 high. */
export function pavilion(tiles: number, stone: Shades): Motif {
  // The darker rear posts come first so that the plinth and railing cover their feet. Heights
  // build on each other: the lower roof sits at -92 and rises 34 to -126, where the upper storey
  // begins, and the upper roof sits at -136 and rises 36 to -172, just under the ball. Moving one
  // level means moving those above it.
  return () => [
    groundShadow(120),
    [-26, 26].map((x) => rect(x - 3, -92, 6, 80, { fill: darken(LACQUER, 0.4) })),
    rect(-70, -14, 140, 15, { fill: vertical([0.25, stone.light], [0.3, stone.base], stone.dark) }),
    rect(-22, -7, 44, 12, { fill: vertical([0.3, stone.light], [0.35, stone.base], stone.dark) }),
    path("M-52-34H-20M20-34H52M-52-21H-20M20-21H52M-41-34V-14M-31-34V-14M-21-36V-14M21-36V-14M31-34V-14M41-34V-14", {
      stroke: LACQUER,
      strokeWidth: 2.6,
    }),
    [-52, 52].map((x) => rect(x - 4, -92, 8, 78, { fill: LIGHT_POST })),
    rect(-58, -94, 116, 13, { fill: darken(LACQUER, 0.25) }),
    at(0, -82, 0.8, paperLantern()),
    at(0, -92, 1, roof(90, 34, tiles, 28)),
    rect(-26, -138, 52, 12, { fill: darken(LACQUER, 0.15) }),
    at(0, -136, 1, roof(54, 36, tiles, 2)),
    circle(0, -178, 5, { fill: GILT }),
  ];
}

/** A memorial gate of three bays, about 170 high. */
export function gate(tiles: number, stone: Shades): Motif {
  const pillar = (x: number, height: number) => [
    rect(x - 5.5, -height, 11, height, { fill: LIGHT_POST }),
    rect(x - 9, -16, 18, 17, { rx: 2, fill: horizontal(stone.dark, stone.light) }),
  ];
  // Positions are multiplied by `side` instead of flipping the drawing, so the pillars on both
  // sides are lit from the right. The tall inner pillar at 42 comes after the side roof, which
  // reaches in to 72 - 46 = 26 and would otherwise cover it.
  return () => [
    groundShadow(140, 0.3),
    [-1, 1].map((side) => [
      rect(side * 66 - 32, -94, 64, 13, { fill: darken(LACQUER, 0.25) }),
      pillar(side * 90, 96),
      at(side * 66, -82, 0.9, paperLantern(0.7)),
      at(side * 72, -94, 1, roof(46, 24, tiles)),
      pillar(side * 42, 138),
    ]),
    rect(-50, -138, 100, 28, { fill: darken(LACQUER, 0.2) }),
    rect(-24, -133, 48, 18, { rx: 2, fill: 0x1f3f58, stroke: GILT, strokeWidth: 2 }),
    [-13, 0, 13].map((x) => rect(x - 3, -127, 6, 6, { fill: GILT, transform: `rotate(45 ${x} -124)` })),
    at(0, -137, 1, roof(80, 32, tiles)),
  ];
}

export function fence(wood: number): Motif {
  const line = { fill: "none", strokeLinecap: "round" };
  return () => [
    path("M-62-24L62-26M-62-12L62-11", { ...line, stroke: darken(wood, 0.2), strokeWidth: 3.5 }),
    times(5, (index) =>
      path(`M${index * 27 - 54} 0v${index % 2 ? -32 : -36}`, { ...line, stroke: wood, strokeWidth: 5 }),
    ),
  ];
}

/** A sampan with an awning and a lamp. */
export function boat(hull: number): Motif {
  // The hull comes after the awning and its dark opening, and hides their lower edge at -14.
  return () => [
    ellipse(0, 5, 92, 11, { fill: halo(darken(hull, 0.4), 0.6) }),
    path("M-30-14Q-30-46-2-46H14Q38-46 38-14Z", { fill: vertical(0xe0b070, 0x96603c) }),
    path("M-30-14Q-30-44-12-44Q2-42 2-14Z", { fill: darken(hull, 0.45) }),
    path("M62-18V-66H76", { fill: "none", stroke: hull, strokeWidth: 2.5 }),
    path("M-82-26Q-50-13 0-14Q52-13 84-28Q66 5 40 4H-42Q-66 4-82-26Z", { fill: vertical(lighten(hull, 0.25), hull) }),
    at(75, -66, 0.7, paperLantern()),
  ];
}

export function crystals(color: number): Motif {
  const shard = "M-6 0L-8-28 0-42 8-28 6 0Z";
  // Two stops at the same offset make a hard edge down the middle of the shard, so it reads as two
  // facets: a flat dark one and one that fades to white.
  const fill = horizontal([0.5, mix(color, 0x3a58c0, 0.4)], [0.5, lighten(color, 0.5)], WHITE);
  // The scale grows with the index: 0.5 to 0.7, then 0.66 to 0.86, then 0.82 to 1.02. The nearly
  // upright shard is therefore the largest, and being last it stands in front of the two that
  // lean.
  return (roll) => [
    ellipse(0, -10, 54, 36, { fill: halo(color, 0.55) }),
    [-34, 30, -3].map((turn, index) =>
      group(
        { transform: `translate(${turn / 4} 0) rotate(${turn}) scale(${roll(0.5, 0.7) + index * 0.16})` },
        path(shard, { fill }),
      ),
    ),
  ];
}
