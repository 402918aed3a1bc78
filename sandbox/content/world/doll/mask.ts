/*
 * Draws a half mask from a shape name and two colours, either by itself or on the doll. SHAPES
 * holds path data, which maskArt joins with the eye holes, inks and decorates around the point
 * between the eyes. wornMask places that drawing on the head for a view and pose, or draws a
 * ribbon instead when the doll is seen from behind, and then moves it with the whole figure.
 */
import { darken, lighten } from "../../art/color";
import { circle, ellipse, type Markup, path } from "../../art/svg";
import { at, band, GOLD, inked, line, paired } from "../inking";
import { headCentre, type Pose, posed, type View } from "./poses";

/** Through which the doll's own eyes look. */
const EYES = "M-20 0a7.5 8 0 1 0 15 0a7.5 8 0 1 0-15 0M5 0a7.5 8 0 1 0 15 0a7.5 8 0 1 0-15 0";

/** Each is drawn round the middle between the eyes. */
const SHAPES = {
  butterfly: {
    outline:
      "M0-5Q8-19 28-21Q42-22 39-9Q36 2 28 5Q32 14 20 14Q8 13 0 5Q-8 13-20 14Q-32 14-28 5Q-36 2-39-9Q-42-22-28-21Q-8-19 0-5Z",
    detail: "M9-13Q20-18 32-15M27 6Q31 0 35-6",
  },
  fox: {
    outline:
      "M-30-8Q-34-30-30-42Q-16-36-10-21Q0-24 10-21Q16-36 30-42Q34-30 30-8Q30 6 14 11Q5 16 0 20Q-5 16-14 11Q-30 6-30-8Z",
    detail: "M26-34Q20-28 17-20M8 8L21 12M10 4L24 7",
  },
  horned: {
    outline:
      "M-29-6Q-35-34-22-48Q-24-30-11-19Q0-23 11-19Q24-30 22-48Q35-34 29-6Q31 8 22 11Q10 15 0 9Q-10 15-22 11Q-31 8-29-6Z",
    detail: "M7-13Q16-18 25-11M24-30Q22-26 17-22M12 12L14 18L17 11",
  },
  phoenix: {
    outline:
      "M-29-5Q-36-17-47-25Q-32-27-24-22Q-27-34-33-44Q-18-37-11-23Q-6-37 0-53Q6-37 11-23Q18-37 33-44Q27-34 24-22Q32-27 47-25Q36-17 29-5Q31 9 19 13Q8 14 0 6Q-8 14-19 13Q-31 9-29-5Z",
    detail: "M8-13Q18-17 26-9M12-20Q18-30 26-37M3-20L0-40",
  },
} as const;

export interface Mask {
  shape: keyof typeof SHAPES;
  color: number;
  accent: number;
}

/** The mask by itself. */
export function maskArt({ shape, color, accent }: Mask): Markup {
  const { outline, detail } = SHAPES[shape];
  // The eye circles are further subpaths of the outline, and the even-odd rule makes them holes
  // whichever way they wind. The accent rims are centred at x 12.5, the middle of a hole that
  // spans 5 to 20.
  return [
    path(outline + EYES, { ...inked(color, 1.5), fillRule: "evenodd" }),
    paired(line(detail, accent, 2), ellipse(12.5, 0, 8.6, 9.2, { fill: "none", stroke: accent, strokeWidth: 1.4 })),
    paired(line("M20-11Q26-9 28-3", lighten(color, 0.7), 1.4, 0.8)),
    path("M0-17L4-11L0-5L-4-11Z", inked(GOLD, 0.9)),
    circle(0, -11, 1.6, { fill: accent }),
  ];
}

/** The mask on the doll's face. From behind, only its ribbon shows. */
export function wornMask(mask: Mask, view: View, pose: Pose): string {
  const [x, y] = headCentre(view, pose);
  const { turn, fromBehind } = view;
  const ribbon = darken(mask.accent, 0.15);
  // The further the head turns, the more the mask shifts and narrows: a turn of 0.5 moves it 4.5
  // to the right at 0.9 of its width, and profile moves it 9 at 0.8.
  const drawn = fromBehind
    ? [band("M-29 4Q0 12 29 4", ribbon, 2.6), band("M0 8Q-9 18-7 30M0 8Q8 17 10 27", ribbon, 2.2)]
    : at({ x: 9 * turn, y: 8, scaleX: 1 - 0.2 * turn }, maskArt(mask));
  // The head's place is applied inside posed, so lean, hop and fall carry the mask along with the
  // other layers.
  return posed(view, pose, at({ x, y }, drawn));
}
