/*
 * Paints a small world inside a glass-like ball, with an optional ring of stars round it. A World
 * picks a tone and a land; worldBall turns the tone into shades, and the land's painter in LANDS
 * returns shapes in fixed coordinates about a centre at zero. Those shapes are then scaled, moved
 * and clipped to the ball, so a painter need not know the final size.
 */
import { alpha, lighten, mix, type Shades, shades, type Tone, WHITE } from "../../../art/color";
import { halo, vertical } from "../../../art/gradients";
import { glint, luckyCloud } from "../../../art/ornaments";
import { type Picture, picture } from "../../../art/picture";
import { circle, clipped, group, type Markup, path } from "../../../art/svg";

type Land = (shades: Shades) => Markup;

/**
 * The outline must run from x -110 to x 110: the suffix drops from its end to y 110, goes back
 * along the bottom and closes. A higher depth mixes in more of the dark shade, which sets nearer
 * ridges off from farther ones.
 */
const ridge = (d: string, { light, dark }: Shades, depth: number): Markup =>
  path(`${d}V110H-110Z`, { fill: vertical(mix(light, dark, depth), mix(light, dark, depth + 0.35)) });
const FAR = "M-110 34L-78-6L-56 12L-22-50L6-4L34-30L62 10L84-12L110 30";
const NEAR = "M-110 56L-70 26L-42 52L-8 12L30 60L66 34L110 66";
/**
 * One repeat is a crest 27 wide and a mirrored trough 28 wide. Four repeats make 4 * 55 = 220,
 * exactly the span from -110 to 110 that ridge needs.
 */
const swell = (y: number) => `M-110 ${y}${"q13-16 27 0t28 0".repeat(4)}`;

/** What each kind of world holds, in a circle of radius 100. */
const LANDS = {
  peaks: (tone) => [
    ridge(FAR, tone, 0.45),
    luckyCloud(-34, 30, 96, vertical(WHITE, tone.light), alpha(tone.dark, 0.6)),
    ridge(NEAR, tone, 0.65),
    luckyCloud(40, 66, -110, vertical(WHITE, tone.light), alpha(tone.dark, 0.6)),
  ],
  /** Lava runs down the slopes. */
  fire: (tone) => [
    ridge(FAR, tone, 0.5),
    path("M-28-42H-16Q-12-20-4-6T12 40H-34Q-18 14-26-4T-28-42ZM28-22H38Q40 0 52 12T60 46H24Q40 16 32 2T28-22Z", {
      fill: vertical(0xfff2a0, 0xff9a3c),
    }),
    ridge(NEAR, tone, 0.75),
  ],
  // Four swells are painted from the farthest to the nearest, each lower and darker, with depths
  // 0.12, 0.29, 0.46 and 0.63.
  sea: (tone) => [-2, 24, 50, 76].map((y, index) => ridge(swell(y), tone, 0.12 + index * 0.17)),
  tree: (tone) => [
    ridge(NEAR, tone, 0.7),
    path("M-12 70Q-4 20-8-14H10Q6 20 18 70Z", { fill: 0x6a4326 }),
    [
      [-40, -12, 28],
      [42, -12, 28],
      [-20, -40, 30],
      [24, -40, 30],
      [0, -14, 30],
    ].map(([x = 0, y = 0, radius]) => circle(x, y, radius ?? 0, { fill: vertical(tone.light, tone.base, tone.dark) })),
  ],
  dunes: (tone) => [
    ridge("M-110 10Q-60-34-10 6T110-6", tone, 0.15),
    ridge("M-110 44Q-40 10 10 40T110 24", tone, 0.4),
    ridge("M-110 66Q-20 84 30 60T110 66", tone, 0.6),
  ],
  // The clouds follow the bolt so that they cover its upper end.
  storm: (tone) => [
    ridge(NEAR, tone, 0.75),
    path("M4-30L-26 22H-4L-20 72L34 8H10L28-30Z", { fill: 0xfff2a0, stroke: WHITE, strokeWidth: 3 }),
    luckyCloud(-20, -34, 110, vertical(WHITE, tone.base), alpha(tone.dark, 0.7)),
    luckyCloud(46, -14, -76, vertical(WHITE, tone.base), alpha(tone.dark, 0.7)),
  ],
} satisfies Record<string, Land>;

export interface World {
  tone: Tone;
  /**
   * Taken from the keys of LANDS, so a new painter there becomes a valid land without a change
   * here.
   */
  land: keyof typeof LANDS;
  /** Broken stars circle it. */
  ringed?: boolean;
}

/** A heaven and an earth of their own, in a drop of dew. */
export function worldBall({ tone, land, ringed }: World, size: number): Picture {
  const colors = shades(tone);
  const { light, base, dark } = colors;
  const middle = size / 2;
  const radius = size * 0.36;
  // Maps the painters' radius of 100 onto the ball. At size 150 the radius is 54 and the scale
  // 0.54.
  const placed = `translate(${middle} ${middle}) scale(${radius / 100})`;
  // Dashes of 0.1 with round caps show as dots 9 wide, one every 19.1 units. Without the round
  // caps they would be mere slivers.
  const stars = (half: string) =>
    group(
      { transform: `${placed} rotate(-14)` },
      path(half, {
        fill: "none",
        stroke: lighten(light, 0.5),
        strokeWidth: 9,
        strokeLinecap: "round",
        strokeDasharray: "0.1 19",
      }),
    );
  // The ring is split in two because the ball passes through it: the upper half is painted before
  // the ball and the lower half after it. The sky circle has radius 101 so that it overfills the
  // clip and leaves no gap at the rim.
  return picture(size, size, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.85) }),
    ringed && stars("M-126 0A126 34 0 0 1 126 0"),
    clipped(
      circle(middle, middle, radius, {}),
      group(
        { transform: placed },
        circle(0, 0, 101, { fill: vertical(mix(base, dark, 0.35), light) }),
        circle(46, -52, 15, { fill: lighten(light, 0.6) }),
        LANDS[land](colors),
      ),
    ),
    circle(middle, middle, radius, { fill: "none", stroke: alpha(light, 0.9), strokeWidth: size * 0.014 }),
    path(
      `M${middle - radius * 0.82} ${middle - radius * 0.2}A${radius * 0.84} ${radius * 0.84} 0 0 1 ${middle - radius * 0.3} ${middle - radius * 0.78}`,
      {
        fill: "none",
        stroke: alpha(WHITE, 0.75),
        strokeWidth: size * 0.022,
        strokeLinecap: "round",
      },
    ),
    ringed && stars("M-126 0A126 34 0 0 0 126 0"),
    glint(middle + radius * 0.62, middle - radius * 0.7, size * 0.05, light),
  ]);
}
