/*
 * Draws the rune artwork: the tablet of a single rune, the great circle, the altar and a few small
 * signs. `runeStone` makes icons for the goods and is reused for the stones on the altar, which is
 * laid over a scaled copy of `runeCircle`. Circle, altar and tag are built once on load, so they
 * need the helpers above them; the others are functions of size, angle or tone.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, shades, type Tone } from "../../art/color";
import { halo, metal, vertical } from "../../art/gradients";
import { type Picture, picture, place } from "../../art/picture";
import { raisedText } from "../../art/recipes/lettering";
import { circle, group, path, polar, polygon, rect, star, times } from "../../art/svg";
import { text } from "../../art/text";

/**
 * The half step of 22.5 degrees turns flat sides, not corners, to the top and bottom.
 */
const octagon = (centre: number, radius: number) =>
  times(8, (index) => polar(centre, centre, radius, 22.5 + index * 45));

/** An eight-sided tablet with one character cut into it. */
export function runeStone(character: string, tone: Tone): Picture {
  const { base, dark } = shades(tone);
  return picture(64, 64, () => [
    polygon(octagon(32, 30), { fill: metal(tone), stroke: darken(dark, 0.6), strokeWidth: 1.5 }),
    polygon(octagon(32, 25), { fill: vertical(darken(dark, 0.5), dark), stroke: alpha(base, 0.7) }),
    raisedText(character, 32, 31, tone, { size: 29, font: "heavySerif" }),
  ]);
}

/**
 * The circle's measures below are plain numbers chosen for this side, so changing it alone would
 * not scale them.
 */
const SIDE = 440;
const CENTRE = SIDE / 2;
const LINE = { fill: "none", stroke: alpha(colors.gold, 0.55), strokeWidth: 1.5 };

/** The bits of its number say which of a trigram's three lines are broken. */
function trigram(number: number): string {
  // Bit 0 belongs to the outermost line. Number 5, binary 101, breaks the outer and inner lines
  // and leaves the middle one whole. A broken line spans the same 34 units, with a gap of 6 in the
  // middle.
  const lines = times(3, (line) => {
    const y = 96 + line * 8;
    const bar = (x: number, width: number) => rect(CENTRE + x, y, width, 4, { fill: alpha(colors.goldLight, 0.55) });
    return (number >> line) & 1 ? [bar(-17, 14), bar(3, 14)] : bar(-17, 34);
  });
  // Each trigram is drawn at the top, then turned to its own eighth of the circle. Its lines lie
  // between radii 104 and 124, inside the band from 94 to 134.
  return group({ transform: `rotate(${number * 45 + 22.5} ${CENTRE} ${CENTRE})` }, lines);
}

export const runeCircle = picture(SIDE, SIDE, () => [
  circle(CENTRE, CENTRE, CENTRE, { fill: halo(colors.jadeLight, 0.35) }),
  [190, 182, 134, 94].map((radius) => circle(CENTRE, CENTRE, radius, LINE)),
  star(CENTRE, CENTRE, 182, 139, 8, LINE),
  times(8, trigram),
]);

/**
 * Six stones, set 60 degrees apart in this order; another number of them would need another step
 * in `altar`.
 */
const ORBITING: [string, Tone][] = [
  ["乾", "gold"],
  ["坎", "cyan"],
  ["离", "red"],
  ["坤", "orange"],
  ["巽", "jade"],
  ["震", "violet"],
];

export const altar = picture(350, 350, () => [
  place(runeCircle, 175, 175, 0.79),
  place(runeStone("符", "gold"), 175, 175, 1.9),
  ORBITING.map(([character, tone], index) =>
    place(runeStone(character, tone), ...polar(175, 175, 142, index * 60), 0.85),
  ),
]);

/**
 * The path is drawn on a grid of 24, so `side` scales the outline along with the shape.
 */
export const plus = (side: number, tone: Tone): Picture =>
  picture(side, side, () =>
    path("M9 2h6v7h7v6h-7v7H9v-7H2V9h7Z", {
      fill: metal(tone),
      stroke: colors.outline,
      transform: `scale(${side / 24})`,
    }),
  );

/**
 * Points up at 0 degrees and down at 180, turning about the middle of its 22-unit square.
 */
export const arrow = (degrees: number, tone: Tone): Picture =>
  picture(22, 22, () =>
    path("M11 1l9 10h-5v10H7V11H2Z", {
      fill: metal(tone),
      stroke: colors.outline,
      transform: `rotate(${degrees} 11 11)`,
    }),
  );

export const inlaidTag = picture(40, 20, () => [
  rect(0.5, 0.5, 39, 19, { rx: 6, fill: colors.jade, stroke: colors.jadeLight }),
  text("已镶", 20, 10, { size: 14 }),
]);
