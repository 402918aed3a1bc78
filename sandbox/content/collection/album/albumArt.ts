/*
 * Draws the pictures of the card album as SVG: a banner and a hall for a series, and a plate and a
 * dark foot for the cards. Banner and hall are built on demand from one `SeriesLook` and take
 * their colours from the same tone through `shades`, so a series keeps one palette in both. Plate
 * and foot are constants that share the width in `PLATE`. Later shapes cover earlier ones, so the
 * order of the layers matters.
 */
import { SERIES_BANNER } from "@/collection/album/albumArt";
import { colors } from "@/widgets/theme/tokens";
import { bothSides, chamber, FLOOR, HEIGHT, MIDDLE, WIDTH } from "../../advance/looks/chambers";
import { alpha, darken, lighten, mix, shades, type Tone } from "../../art/color";
import { halo, horizontal, metal, vertical } from "../../art/gradients";
import { emblem } from "../../art/icon";
import { glints } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { backdrop, type Mood } from "../../art/recipes/backdrop";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";

export interface SeriesLook {
  tone: Tone;
  mood: Mood;
  /** What its cards show. */
  subjects: readonly [string, string, string];
}

/** Three cards fanned out on the right of a landscape; the words stand on the left. */
export function seriesBanner({ tone, mood, subjects }: SeriesLook): Picture {
  const { width, height } = SERIES_BANNER;
  const { light, base, dark } = shades(tone);
  // The first subject is also the seed, and the second is handed to the glints below, so swapping
  // subjects changes more than their order in the fan.
  const landscape = backdrop(mood, { ...SERIES_BANNER, seed: subjects[0], pagoda: false, dim: 0.35 });
  // Index 1 is the upright middle card at 350,104. Index 0 lands at 288,114, turned by -13
  // degrees, and index 2 at 412,114, turned by 13. The card is drawn around its own origin, so
  // that it turns about its centre.
  const fanned = (subject: string, index: number): Markup =>
    group(
      {
        transform: `translate(${350 + (index - 1) * 62} ${104 + Math.abs(index - 1) * 10}) rotate(${(index - 1) * 13})`,
      },
      rect(-43, -62, 86, 124, { rx: 8, fill: darken(dark, 0.55) }),
      rect(-40, -59, 80, 118, {
        rx: 6,
        fill: vertical(darken(dark, 0.4), mix(dark, base, 0.7)),
        stroke: metal("gold"),
        "stroke-width": 3,
      }),
      circle(0, -6, 40, { fill: halo(light, 0.8) }),
      emblem(subject, 0, -6, 58),
      path("M-26 40H26", { stroke: alpha(light, 0.7), strokeWidth: 2 }),
    );
  // The dark wash lies between landscape and cards. It fades from 0.85 on the left to nothing on
  // the right, so it backs the words without dimming the fan.
  return picture(width, height, () => [
    landscape.body,
    rect(0, 0, width, height, {
      fill: horizontal(alpha(colors.well, 0.85), [0.55, alpha(colors.well, 0.35)], alpha(colors.well, 0)),
    }),
    circle(350, 100, 150, { fill: halo(base, 0.6) }),
    // The middle card lies on top.
    [0, 2, 1].map((index) => fanned(subjects[index] ?? "", index)),
    glints(width, height, 14, light, subjects[1]),
    rect(1, 1, width - 2, height - 2, { fill: "none", stroke: metal("gold"), "stroke-width": 2.5, rx: 4 }),
  ]);
}

/** A hall with a round window, in the colour of the series. */
export function seriesHall({ tone }: SeriesLook): Picture {
  const { light, base, dark } = shades(tone);
  const wall = darken(dark, 0.45);
  const pillar = (x: number, width: number) => [
    rect(x, 0, width, FLOOR + 20, { fill: horizontal(darken(wall, 0.3), lighten(wall, 0.16), darken(wall, 0.45)) }),
    rect(x - 6, FLOOR + 6, width + 12, 18, { fill: darken(wall, 0.35), rx: 3 }),
  ];
  // The window's rim is the 12 units by which the first circle, of radius 206, outreaches the
  // second, of 194. The floor lines start 70 apart and end 190 apart, which gives the room its
  // depth.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(wall, 0.4), [0.55, wall], darken(wall, 0.5)) }),
    circle(MIDDLE, 250, 206, { fill: darken(wall, 0.35) }),
    circle(MIDDLE, 250, 194, { fill: vertical(darken(dark, 0.2), mix(base, dark, 0.4), mix(base, light, 0.3)) }),
    circle(MIDDLE, 250, 320, { fill: halo(base, 0.5) }),
    bothSides(pillar(8, 42)),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, { fill: vertical(mix(wall, base, 0.3), darken(wall, 0.5)) }),
    times(7, (index) =>
      path(`M${MIDDLE + (index - 3) * 70} ${FLOOR}L${MIDDLE + (index - 3) * 190} ${HEIGHT}`, {
        stroke: alpha(light, 0.12),
        strokeWidth: 2,
      }),
    ),
    ellipse(MIDDLE, FLOOR + 26, 200, 30, { fill: halo(light, 0.4) }),
  );
}

/**
 * The plate is inset by 2 because its stroke of 3 reaches 1.5 beyond the edge and would be cut off
 * at the picture's border.
 */
const PLATE = { width: 146, height: 194 } as const;

/** What lies behind a card whose picture has no frame of its own. */
export const cardPlate: Picture = picture(PLATE.width, PLATE.height, () =>
  rect(2, 2, PLATE.width - 4, PLATE.height - 4, {
    rx: 9,
    fill: vertical(0x2c5a78, [0.6, 0x18384e], 0x0e2230),
    stroke: metal("gold"),
    strokeWidth: 3,
  }),
);

/** Darkens the foot of a card, so that its name and stars can be read. */
export const cardFoot: Picture = picture(PLATE.width, 74, () =>
  rect(4, 0, PLATE.width - 8, 70, {
    rx: 6,
    fill: vertical(alpha(colors.well, 0), [0.4, alpha(colors.well, 0.7)], alpha(colors.well, 0.9)),
  }),
);
