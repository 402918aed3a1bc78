/*
 * Draws the qilin in profile from one hide colour and a set of traits. `qilin` lays out tail,
 * legs, mane and scaled body, and `head` adds the face as a group that nods and sinks by itself.
 * The same flame shape serves for the tufts round the head and for the tail. As the creature
 * collapses instead of toppling, its own `draw` has to play the fall.
 */
import { darken, lighten } from "../../art/color";
import { clipped, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { blush, eyes, maw } from "./face";
import type { Creature, Motion } from "./motion";

export interface QilinTraits {
  /** Mane, tail and the tufts over its hooves. */
  mane: number;
  /** Muzzle and belly. */
  pale: number;
  eyes: number;
  /**
   * Colours the hooves as well. The fallback to gold stands in both `head` and `qilin`, and the
   * two must agree or antlers and hooves differ.
   */
  horns?: number;
  /** One that follows somebody looks mild, the others frown. */
  tame?: boolean;
}

/**
 * Shared by the fill, the clip for the scales and the outline, which have to coincide.
 */
const BODY = { x: -5, y: -29, rx: 31, ry: 18 };
const FACE = "M-22-5Q-21-21 0-21T22-5Q25 5 17 11Q16 22 0 22T-17 11Q-25 5-22-5Z";
/**
 * Its root is near the origin, so a turn fans it out from there.
 */
const FLAME = "M0 2Q-15-2-13-16Q-12-26-19-34Q-5-32-2-22Q0-32 6-37Q5-24 9-16Q13-3 0 2Z";

/** Rows of scales over the back. */
const scales = (color: number): Markup =>
  times(4, (row) =>
    times(9, (index) =>
      line(`M${-40 + index * 9 + (row % 2) * 4.5} ${-45 + row * 7}q4.5 7 9 0`, darken(color, 0.32), 1.3),
    ),
  );

/**
 * The tufts come first, so that the face covers their roots.
 */
function head(hide: number, { mane, pale, eyes: gaze, horns = GOLD, tame }: QilinTraits, motion: Motion): Markup {
  const sway = 2 * wave(motion.phase);
  return [
    [-64, 64, -100, 100, -30, 30].map((turn) => at({ turn, y: 2, scale: 1.05 }, path(FLAME, inked(mane, 1.2)))),
    paired(band("M8-17Q10-28 21-36M12-26Q12-33 8-38M16-32Q23-32 28-29", horns, 3.2)),
    paired(path("M17-12Q27-23 36-17Q32-4 20-3Z", inked(hide))),
    path(FACE, inked(hide)),
    path("M0-19Q5-12 0-6Q-5-12 0-19Z", { fill: mane }),
    at(
      { x: 3 },
      eyes(10.5, gaze, motion, !tame),
      ellipse(0, 11.5, 12.5, 7.5, inked(pale, 1.2)),
      paired(ellipse(4, 8.6, 1.5, 1.1, { fill: INK }), line(`M11 12Q20 ${8 + sway} 21 17T28 23`, GOLD, 1.7)),
      at({ y: 13, scale: 0.75 }, maw(motion)),
    ),
    tame && at({ x: 3, y: 6 }, blush(17)),
  ];
}

/** The beast of good omen: a deer's body in a dragon's scales, antlers, an ox's tail, and hooves that bend no grass. */
export function qilin(hide: number, traits: QilinTraits): Creature {
  const { mane, pale, horns = GOLD } = traits;
  const { x, y, rx, ry } = BODY;
  return {
    height: 92,
    behind: 72,
    face: [18, -50],
    brow: [18, -68],
    collapses: true,
    draw(motion) {
      const { phase, stride, lunge, fall } = motion;
      // Legs with equal `swing` stand diagonally opposite and step together. In a fall the sign of
      // `left` folds hind and front legs opposite ways, by 75 degrees at the end. Near legs are
      // known by `color === hide`; the far ones get darker hooves too.
      const leg = (left: number, swing: number, color: number) =>
        at(
          { x: left, y: -20, turn: 28 * swing * stride - 75 * Math.sign(left) * fall },
          path("M-8-5Q-9-14 0-14T8-5Q8 4 5 13H-5Q-5 6-8-5Z", inked(color)),
          path("M-6 12H6L9 20H-7Z", inked(color === hide ? horns : darken(horns, 0.25), 1.2)),
          path("M-5 13Q-12 8-11 0Q-6 4-4 8L3 13Z", inked(mane, 1)),
        );
      const tail = [
        band("M2 2Q-14 2-13-14", hide, 4.5),
        at({ x: -13, y: -12, turn: 8 + 8 * wave(phase), scale: 0.95 }, path(FLAME, inked(mane))),
      ];
      // `moving` ignores `fall` for a creature that collapses, so the sinking happens here: at
      // fall 1 the body is 12 lower and the head another 14. The ellipse is outlined again after
      // the scales and belly, which paint over the inner edge of the first outline.
      return at(
        { y: 12 * fall },
        at({ x: -30, y: -30, turn: 7 * wave(phase) }, tail),
        [leg(-15, -1, darken(hide, 0.22)), leg(19, 1, darken(hide, 0.22))],
        path("M-32-36Q-36-48-30-56Q-26-48-22-47Q-20-56-13-62Q-10-52-6-49Q-2-58 4-62L8-40Z", inked(mane, 1.2)),
        ellipse(x, y, rx, ry, inked(hide)),
        clipped(ellipse(x, y, rx, ry, {}), scales(hide), ellipse(x + 6, y + 19, 30, 9, { fill: pale })),
        ellipse(x, y, rx, ry, { ...inked(hide), fill: "none" }),
        [leg(-24, 1, hide), leg(7, -1, hide)],
        at(
          { x: 17 + 6 * fall, y: -48 + wave(phase) + 14 * fall, turn: 6 * lunge + 16 * fall },
          head(lighten(hide, 0.04), traits, motion),
        ),
      );
    },
  };
}
