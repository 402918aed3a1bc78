import { lighten } from "../../art/color";
import { circle, ellipse, type Markup, path } from "../../art/svg";
import { band, GOLD, inked, line } from "../inking";

const BANGS =
  "M-50-40V16H-29Q-25 8-23-4Q-19-2-15-3L-14-8L-12-3Q-4-7 0-18Q4-7 12-3L14-8L15-3Q19-2 23-4Q25 8 29 16H50V-40Z";
const PARTED = "M-50-40V16H-29Q-28 5-23-3Q-8-8 0-26Q8-8 23-3Q28 5 29 16H50V-40Z";
const SWEPT = "M-50-40V16H-29Q-28 4-25-5Q-19-11-15-23Q-6-9 9-6Q17-4 23-2Q28 6 29 16H50V-40Z";

interface Design {
  /** What falls over her brow, around the centre of the head. */
  fringe: string;
  /** Where that which she wears on both sides is rooted. */
  root: readonly [x: number, y: number];
  side?(hair: number, ribbon: number, sway: number): Markup;
}

/** How girls do their hair. */
const COIFFURES = {
  buns: {
    fringe: BANGS,
    root: [23, -29],
    side: (hair, ribbon, sway) => [
      band(`M8 4Q${17 + sway} 12 ${14 + 2 * sway} 27`, ribbon, 2.2),
      circle(0, 0, 11, inked(hair)),
      line("M-6-3Q-2-9 5-6", lighten(hair, 0.4), 1.8, 0.8),
    ],
  },
  braids: {
    fringe: SWEPT,
    root: [31, 10],
    side: (hair, ribbon, sway) => [
      path(`M${sway - 3} 34Q${sway - 5} 44 ${sway + 2} 49Q${sway + 8} 43 ${sway + 5} 34Z`, inked(hair)),
      [28, 19, 10, 0].map((y) => ellipse((sway * y) / 34 + 1, y, 8, 6.6, inked(hair))),
      band(`M${sway - 4} 35H${sway + 6}`, ribbon, 2.6),
    ],
  },
  loose: { fringe: PARTED, root: [0, 0] },
  /** A wide ring of hair on either side, round a gem. */
  rings: {
    fringe: PARTED,
    root: [20, -35],
    side: (hair, ribbon, sway) => [
      band(`M10 2Q${24 + sway} 10 ${22 + 2 * sway} 30`, ribbon, 2.2),
      band("M-10 0A12 12 0 1 1 14 0A12 12 0 1 1-10 0", hair, 6),
      line("M-9-5Q-5-12 3-12", lighten(hair, 0.4), 1.6, 0.8),
      circle(2, 0, 4, inked(GOLD, 1)),
      circle(2, 0, 1.8, { fill: ribbon }),
    ],
  },
} satisfies Record<string, Design>;

export type Coiffure = keyof typeof COIFFURES;

export const coiffureOf = (name: Coiffure = "buns"): Design => COIFFURES[name];
