/*
 * Builds a creature record whose draw turns one moment of motion into the picture of an elephant
 * with a vase on its back. The measurements beside draw are fixed, while phase, stride, lunge and
 * fall set the pose. The ground is y 0 and up is negative. Later shapes cover earlier ones, so the
 * order matters: tail and darker far legs first, then vase, body, near legs and cloth, and the
 * head last.
 */
import { darken, lighten } from "../../art/color";
import { circle, ellipse, path, times } from "../../art/svg";
import { at, band, GOLD, inked, line, wave } from "../inking";
import { blush, eyes } from "./face";
import type { Creature } from "./motion";

const IVORY = 0xfffaf0;

/** The bringer of peace: it carries a vase on an embroidered cloth. */
export function elephant(hide: number, cloth: number, vase: number): Creature {
  return {
    height: 112,
    face: [26, -54],
    brow: [24, -78],
    collapses: true,
    draw(motion) {
      const { phase, stride, lunge, fall } = motion;
      // The sign of swing pairs the legs diagonally: the far front leg turns with the near hind
      // one, so a stride of 0.5 turns that pair by 9 degrees and the other by -9.
      const leg = (x: number, swing: number, color: number) =>
        at(
          { x, y: -24, turn: 18 * swing * stride },
          path("M-9-4V18Q-10 24-3 24H5Q11 24 9 18V-4", inked(color)),
          line("M-6 21q2-3 4 0q2-3 4 0q2-3 4 0", darken(hide, 0.35), 1.2),
        );
      const ear = "M0-20Q-26-30-31-8Q-33 14-17 20Q-5 16 0 4Z";
      const trunk = `M10 5Q9 25 22 25T33 ${9 - 4 * lunge - 2 * wave(phase)}`;
      // Falls add up through nesting: at fall 1 the whole body sinks 8 and the head another 8
      // within it, 16 in all. The vase comes before the body so that the back hides its foot.
      return at(
        { y: 8 * fall },
        at({ x: -42, y: -46, turn: 12 * wave(phase) }, band("M0 0Q-10 8-8 22", hide, 3)),
        [leg(-20, -1, darken(hide, 0.16)), leg(14, 1, darken(hide, 0.16))],
        at(
          { x: -12, y: -66 },
          path("M-9 0Q-16-12-6-20Q-9-26-6-31H6Q9-26 6-20Q16-12 9 0Z", inked(vase)),
          line("M-8-13Q0-9 8-13M-6-31H6", GOLD, 2.2),
          [
            circle(-5, -38, 5, inked(0xff9cc0, 1)),
            circle(5, -39, 5, inked(0xffc4d8, 1)),
            circle(0, -44, 5, inked(0xff7aa8, 1)),
          ],
        ),
        ellipse(-11, -44, 35, 25, inked(hide)),
        [leg(-32, 1, hide), leg(4, -1, hide)],
        path("M-32-62Q-12-72 9-62L13-30Q-12-22-36-30Z", inked(cloth)),
        line("M-33-37Q-12-29 11-37", GOLD, 3),
        times(6, (index) => circle(-31 + 8 * index, -27 + Math.abs(index - 2.5) * -0.8, 2.4, inked(GOLD, 0.8))),
        at(
          { x: 24 + 3 * lunge, y: -54 + wave(phase) + 8 * fall, turn: 5 * lunge },
          at({ scaleX: -1, x: 8 }, path(ear, inked(darken(hide, 0.08)))),
          path("M-20-2Q-21-25 2-26T24-2Q24 19 3 20T-20-2Z", inked(hide)),
          path("M-5 10Q-6 24 6 27Q2 18 4 10Z", inked(IVORY, 1.1)),
          band(trunk, hide, 10),
          line("M6 12h8M8 18l7-3M14 23l3-6", darken(hide, 0.25), 1.1),
          at(
            { x: -8, turn: 6 * wave(phase) },
            path(ear, inked(hide)),
            at({ x: -4, scale: 0.7 }, path(ear, { fill: lighten(0xf5a8b0, 0.25) })),
          ),
          path("M4-25L10-18L4-11L-2-18Z", inked(GOLD, 1)),
          at({ x: 6, y: -3 }, eyes(8.5, 0x5a4a8c, motion), at({ y: 8 }, blush(12))),
        ),
      );
    },
  };
}
