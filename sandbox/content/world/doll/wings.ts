/*
 * Draws pairs of wings from a table of right wings, each a function of two colours. The left wing
 * is the right one mirrored, so a shape is described once. spreadWings shows a resting pair by
 * itself, while wingPair fits a pair to the doll's view and to a moment of the beat.
 */
import { alpha, lighten, mix, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";
import { at, inked, line, paired, wave } from "../inking";
import { AT_EASE, type View } from "./poses";
import { behindHead } from "./weapon";

type WingShape = (color: number, accent: number) => Markup;

/** Each is the right wing, rooted at the origin. */
const SHAPES = {
  // Long accent feathers come first, then shorter ones, then the shoulder over their roots.
  // `fourfold` calls this twice, so a change here alters that shape too.
  feathered: (color, accent) => {
    const feather = (length: number, tone: number) =>
      path(`M0-4Q${length * 0.6} -9 ${length} -2Q${length * 0.7} 9 0 4Z`, inked(tone, 1));
    // Seven feathers fan upwards and grow: the first is turned 68 degrees at 0.65 of the length,
    // the last -34 degrees at 1.01.
    const row = (length: number, tone: number) =>
      times(7, (index) => {
        const place = { x: 6 + 6 * index, y: -2 - 5.4 * index, turn: 68 - 17 * index };
        return at(place, feather(length * (0.65 + 0.06 * index), tone));
      });
    const shoulder = path("M-2 2Q6-30 44-41Q52-42 56-44Q48-30 36-25Q22-8-2 2Z", inked(color, 1.1));
    return [row(44, accent), row(29, mix(color, accent, 0.3)), shoulder];
  },
  // The lower wing is painted first, so that the upper one overlaps it at the root.
  butterfly: (color, accent) => [
    path("M0 2Q34-6 50 12Q54 30 40 30Q42 40 48 46Q16 36 0 2Z", inked(accent, 1.2)),
    path("M0 0Q18-52 68-58Q82-50 70-30Q72-14 56-6Q30 4 0 0Z", inked(color, 1.2)),
    path("M8-5Q26-42 62-49Q68-42 60-29Q58-16 46-11Z", { fill: alpha(WHITE, 0.4) }),
    line("M4-2L60-44M4-2L58-20M4 4L38 22", WHITE, 1, 0.7),
    [
      circle(62, -42, 4.5, inked(accent, 0.8)),
      circle(58, -19, 3, { fill: WHITE }),
      circle(40, 18, 3.5, { fill: WHITE }),
    ],
  ],
  // Four plumes rise from 34 to -44 degrees as their scale grows from 0.78 to 1.2.
  flames: (color, accent) => {
    const plume = "M0 0Q20-14 44-8Q58-6 70-20Q70-6 62 0Q68 1 74-2Q64 14 42 10Q20 4 0 0Z";
    return times(4, (index) =>
      at(
        { turn: 34 - 26 * index, scale: 0.78 + 0.14 * index },
        path(plume, inked(accent, 1.3)),
        at({ scale: 0.72 }, path(plume, { fill: color })),
        ellipse(52, 2, 5, 3, inked(0xffe68c, 0.8)),
      ),
    );
  },
  /** Two pairs, the lower one in the colour of the upper one's tips. */
  fourfold: (color, accent): Markup => [
    at({ x: 3, y: 3, turn: 62, scale: 0.78 }, SHAPES.feathered(accent, mix(accent, 0x6a5ce0, 0.5))),
    at({ turn: -6 }, SHAPES.feathered(color, accent)),
  ],
  blades: (color, accent) =>
    times(5, (index) => {
      // Grows from 58 for the lowest blade to 90 for the highest; the glow, the edge and the ridge
      // are all measured back from it.
      const tip = 58 + 8 * index;
      return at(
        { turn: 32 - 20 * index },
        ellipse(tip - 24, 0, 34, 12, { fill: halo(accent, 0.7) }),
        path(`M20 0L${tip - 22} -6L${tip} 0L${tip - 22} 6Z`, inked(color, 1)),
        line(`M26 0H${tip - 6}`, lighten(color, 0.8), 1.2),
      );
    }),
} satisfies Record<string, WingShape>;

export interface Wings {
  shape: keyof typeof SHAPES;
  color: number;
  accent: number;
}

/** Both wings raised around the origin, with nobody between them. */
export function spreadWings({ shape, color, accent }: Wings): Markup {
  return paired(at({ x: 1, y: 14, turn: -14 }, SHAPES[shape](color, accent)));
}

/**
 * How far above the origin the wings are rooted in wingPair.
 */
const ROOT_HEIGHT = 46;

/** A pair of wings at a point of their beat, from 0 to 1. */
export function wingPair({ shape, color, accent }: Wings, view: View, phase: number): Markup {
  const { turn, fromBehind } = view;
  const beat = wave(phase);
  // The beat narrows the wing as well as turning it: at phase 0.25 it has full width and 7
  // degrees, at 0.75 only 0.88 of the width and -7. A negative width mirrors it to the left, and
  // `raised` tilts it further up.
  const wing = (width: number, raised = 0) =>
    at({ scaleX: width * (0.94 + 0.06 * beat) }, at({ x: 4, turn: 7 * beat - raised }, SHAPES[shape](color, accent)));
  const inProfile = turn === 1;
  // In profile both wings trail to the left, the first one narrower and raised by 20 so that it
  // shows behind the second. Otherwise there is one on each side, and the right one shrinks as the
  // doll turns: at 0.5 it is 0.825 wide.
  const pair = inProfile ? [wing(-0.7, 20), wing(-0.9)] : [wing(1 - 0.35 * turn), wing(-1)];
  const placed = at({ x: -8 * turn, y: -ROOT_HEIGHT }, pair);
  // Only this view needs the head cut out. The beat brings no pose along, so the cut-out is placed
  // for AT_EASE.
  return inProfile && !fromBehind ? behindHead(view, AT_EASE, placed) : placed;
}
