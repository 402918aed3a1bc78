/*
 * Draws a dragon along a winding curve. A coil of a few points is smoothed by along, sampled by
 * spine into joints with a position, a direction across and a thickness, and painted by body as
 * many short pieces. The head sits at a fixed place where the coils end, while the claws are
 * attached to joints picked by their share of the length. Painting goes from the tail to the neck,
 * and that order alone decides which coil passes over which.
 */
import { alpha, darken, lighten, mix, shades, type Tone, WHITE } from "../../../art/color";
import { glow, outline } from "../../../art/filters";
import { halo, vertical } from "../../../art/gradients";
import { glint, luckyCloud } from "../../../art/ornaments";
import { type Picture, picture } from "../../../art/picture";
import { circle, group, type Markup, type Point, path, polygon, times } from "../../../art/svg";

const SIZE = 420;
/**
 * More joints make a smoother body, but fins and scales are spaced by counting joints and would
 * move closer together.
 */
const JOINTS = 90;
/**
 * Half the thickness at the widest part, because it is used as a radius.
 */
const GIRTH = 31;

/** How a dragon winds: the points from its tail to its neck, which a smooth curve joins. */
const COILS = {
  rising: [
    [70, 372],
    [196, 398],
    [330, 348],
    [322, 262],
    [196, 262],
    [96, 214],
    [136, 128],
    [236, 126],
  ],
  circling: [
    [212, 286],
    [268, 226],
    [330, 286],
    [268, 376],
    [130, 366],
    [74, 246],
    [130, 142],
    [236, 124],
  ],
  diving: [
    [352, 392],
    [250, 352],
    [148, 388],
    [76, 316],
    [156, 246],
    [252, 246],
    [206, 156],
    [244, 118],
  ],
} satisfies Record<string, Point[]>;

export interface DragonLook {
  coil: keyof typeof COILS;
  scales: number;
  mane: number;
}

/** A point of the curve through the given ones, `at` from 0 to 1. */
function along(points: readonly Point[], at: number): Point {
  // Turns the share into a segment and a rest: with eight points, 0.5 gives 3.5, so halfway
  // between the fourth and fifth point. The index stops at the second-last point, so 1 becomes
  // segment 6 with t = 1 and lands on the last point instead of running past it.
  const place = at * (points.length - 1);
  const index = Math.min(Math.floor(place), points.length - 2);
  const t = place - index;
  // Beyond either end the end point is repeated, which gives the first and last segments the four
  // knots they need.
  const knot = (offset: number) => points[Math.max(0, Math.min(points.length - 1, index + offset))] ?? [0, 0];
  const blend = (axis: 0 | 1) => {
    const [a, b, c, d] = [knot(-1)[axis], knot(0)[axis], knot(1)[axis], knot(2)[axis]];
    // A Catmull-Rom spline. It gives exactly b at t = 0 and c at t = 1, so the curve runs through
    // the points of the coil, and the outer knots a and d just bend it so that segments join
    // without a kink.
    return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
  };
  return [blend(0), blend(1)];
}

interface Joint {
  x: number;
  y: number;
  /** The direction across the body. */
  nx: number;
  ny: number;
  /**
   * Half the thickness here; beside multiplies it by a share, so 1 lies on the edge and 0 on the
   * middle line.
   */
  radius: number;
}

function spine(coil: readonly Point[]): Joint[] {
  return times(JOINTS, (index) => {
    // Divided by one less than the count, so that the last joint sits at exactly 1, the neck.
    const at = index / (JOINTS - 1);
    const [x, y] = along(coil, at);
    // The direction is measured between a point slightly ahead and one slightly behind. At the two
    // ends one of them is clamped to the joint itself, which still leaves a usable distance.
    const [aheadX, aheadY] = along(coil, Math.min(1, at + 0.01));
    const [behindX, behindY] = along(coil, Math.max(0, at - 0.01));
    // Falls back to 1 if the two points coincide, so that the division below can't give NaN.
    const length = Math.hypot(aheadX - behindX, aheadY - behindY) || 1;
    // The tail starts at 8% of the girth, about 2.5, and reaches the full 31 at a share of about
    // 0.61. From 0.75 on it narrows again, down to 83% or about 25.8 at the neck.
    const radius = GIRTH * Math.min(1, 0.08 + 1.5 * at) * (1 - 0.28 * Math.max(0, at - 0.75) * 4 * 0.6);
    // The direction turned by a quarter. Where the body runs to the right, this points down on the
    // screen, so positive shares are the belly side and negative ones the back with its fins.
    return { x, y, nx: (behindY - aheadY) / length, ny: (aheadX - behindX) / length, radius };
  });
}

const beside = ({ x, y, nx, ny, radius }: Joint, share: number): Point => [
  x + nx * radius * share,
  y + ny * radius * share,
];

/** Drawn in short lengths from the tail on, so that nearer coils lie over farther ones. */
function body(joints: readonly Joint[], { scales, mane }: DragonLook): Markup {
  const [belly, shade] = [mix(lighten(scales, 0.75), 0xffe9b8, 0.5), darken(scales, 0.45)];
  // The last joint starts no piece, as there is none after it to reach; 90 joints make 89 pieces.
  return joints.slice(0, -1).map((joint, index) => {
    const next = joints[index + 1] ?? joint;
    // One strip of the body between two shares across it. The stroke in the colour of the fill
    // covers the hairline gaps that would otherwise show between neighbouring pieces.
    const length = (from: number, to: number, fill: number, strokeWidth = 1.4) =>
      polygon([beside(joint, from), beside(next, from), beside(next, to), beside(joint, to)], {
        fill,
        stroke: fill,
        strokeWidth,
      });
    // A fin leans over four joints. Near the neck, the one at index 88 has no joint that far ahead
    // and shortens to the next.
    const finEnd = joints[index + 4] ?? next;
    const fin =
      index % 4 === 0 &&
      polygon([beside(joint, -0.8), beside(joint, -1.7), beside(finEnd, -0.8)], {
        fill: mane,
        stroke: darken(mane, 0.5),
        strokeWidth: 1.6,
        strokeLinejoin: "round",
      });
    const scale = (share: number) => {
      const [x, y] = beside(joint, share);
      return circle(x, y, joint.radius * 0.24, {
        fill: alpha(WHITE, 0.16),
        stroke: alpha(shade, 0.75),
        strokeWidth: 1.4,
      });
    };
    // The fin goes first so that the body hides its foot at -0.8. The dark strip reaches to 1.1 on
    // both sides and the coloured ones stop at 0.98, so its rim remains as an outline, also where
    // a nearer coil crosses a farther one. The belly starts at 0.45, a little under the edge of
    // the scales at 0.5, to leave no gap. Seams and scales come at every third joint.
    return [
      fin,
      length(-1.1, 1.1, darken(scales, 0.68), 0),
      length(-0.98, 0.5, scales),
      length(-0.98, -0.66, lighten(scales, 0.3)),
      length(0.45, 0.98, belly),
      index % 3 === 0 &&
        polygon([beside(joint, 0.45), beside(joint, 0.98)], { stroke: alpha(shade, 0.6), strokeWidth: 1.6 }),
      index % 3 === 0 && [scale(-0.35), scale(0.14)],
    ];
  });
}

function claw(x: number, y: number, turn: number, { scales }: DragonLook): Markup {
  const nail = (angle: number) =>
    path("M-7 0C-9 14-4 26 4 36C9 24 9 12 7 0Z", { fill: 0xfff3d0, transform: `translate(2 32) rotate(${angle})` });
  // The three nails are drawn before the paw, which covers their roots.
  return group(
    { transform: `translate(${x} ${y}) rotate(${turn})` },
    outline(darken(scales, 0.6), 2, [-62, -14, 34].map(nail)),
    path("M-13-8C-18 12-12 30 2 40C16 36 18 10 13-8Z", { fill: vertical(scales, darken(scales, 0.3)) }),
  );
}

/**
 * Drawn about its own origin and then moved to a fixed spot near (262, 112), without looking at
 * the joints. The coils therefore end close by, between (236, 126) and (244, 118); a new coil has
 * to end there as well, or the head comes off the neck.
 */
function head({ scales, mane }: DragonLook): Markup {
  const [dark, light] = [darken(scales, 0.6), lighten(scales, 0.35)];
  const horn = { fill: "none", stroke: 0xffe3a0, strokeWidth: 9, strokeLinecap: "round", strokeLinejoin: "round" };
  const antlers = "M-14-40C-22-66-40-78-62-80M-26-62C-28-78-22-88-12-94M8-42C10-66 2-82-10-92";
  // Seven locks fan out from 54 to -90 degrees in steps of 24. Alternating colours and three sizes
  // in turn keep them from looking like copies.
  const locks = times(7, (index) =>
    path("M0-13C-26-20-52-16-78-30C-66-2-34 12 0 13Z", {
      fill: index % 2 ? mane : lighten(mane, 0.25),
      transform: `translate(-22 -4) rotate(${54 - index * 24}) scale(${0.85 + 0.1 * (index % 3)})`,
    }),
  );
  return group(
    { transform: "translate(262 112) rotate(6) scale(1.12)" },
    outline(darken(mane, 0.62), 2, locks),
    outline(0x6b4312, 1.6, path(antlers, horn)),
    outline(
      dark,
      2,
      path("M2 14C24 20 50 16 66 10C62 30 34 40 10 34C-8 30-12 18 2 14Z", { fill: mix(scales, 0xffe9b8, 0.55) }),
      path("M-42 4C-46-36-10-52 20-40C38-50 78-38 82-12C84 6 66 12 52 10C38 14 26 14 16 16C6 34-34 34-42 4Z", {
        fill: vertical(light, scales, darken(scales, 0.2)),
      }),
    ),
    path("M16 16C30 14 46 14 60 9", { fill: "none", stroke: dark, strokeWidth: 3, strokeLinecap: "round" }),
    path("M34 13L38 22L43 12ZM52 11L55 19L60 9Z", { fill: WHITE }),
    circle(72, -16, 4, { fill: dark }),
    circle(12, -14, 14, { fill: WHITE, stroke: dark, strokeWidth: 2.5 }),
    circle(16, -13, 8.5, { fill: 0x24160c }),
    circle(19, -17, 3.2, { fill: WHITE }),
    path("M-6-32C8-38 22-34 30-24", { fill: "none", stroke: mane, strokeWidth: 7, strokeLinecap: "round" }),
    path("M74-2C104-6 118 20 100 44M66 8C86 18 92 40 76 58", {
      fill: "none",
      stroke: lighten(mane, 0.35),
      strokeWidth: 4.5,
      strokeLinecap: "round",
    }),
  );
}

/** A dragon among clouds, about a pearl of its tone. */
export function dragon(look: DragonLook, tone: Tone): Picture {
  // The tone colours the halo, the clouds and the pearl. The dragon's own colours come from the
  // look, so the same dragon can be shown in several tones.
  const { light, base, dark } = shades(tone);
  return picture(SIZE, SIZE, () => {
    const joints = spine(COILS[look.coil]);
    // Picks the joint at a share of the length: 0.42 gives index 37 and 0.78 gives index 69. Claws
    // tied to joints follow when a coil is changed.
    const at = (share: number) => joints[Math.floor(share * (JOINTS - 1))] ?? { x: 0, y: 0 };
    const [hind, fore] = [at(0.42), at(0.78)];
    const cloud = (x: number, y: number, width: number) =>
      luckyCloud(x, y, width, vertical(alpha(WHITE, 0.95), alpha(light, 0.75)), alpha(dark, 0.6));
    // The hind claw is painted before the body and the fore claw after it, which puts one behind
    // the coils and one in front. The head follows the body to cover the open end of the neck, and
    // the last two clouds veil the lower edge.
    return [
      circle(SIZE / 2, SIZE / 2, SIZE / 2, { fill: halo(base, 0.6) }),
      cloud(330, 196, 130),
      cloud(60, 300, -120),
      claw(hind.x + 8, hind.y + 12, 10, look),
      body(joints, look),
      claw(fore.x - 4, fore.y + 18, 24, look),
      head(look),
      glow(light, 10, circle(376, 214, 17, { fill: vertical(WHITE, light, base) })),
      glint(376, 208, 17, light),
      cloud(110, 398, -150),
      cloud(300, 402, 170),
    ];
  });
}
