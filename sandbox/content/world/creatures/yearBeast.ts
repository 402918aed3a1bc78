/*
 * Draws a horned red beast from a handful of fixed outlines, which each frame shifts and turns by
 * the motion. The body function lays tail, far legs, crest, hide and near legs from back to front,
 * then sets the head over them. The head in turn calls the mane, which goes behind the skull, and
 * the jaws, which go in front.
 */
import { darken, lighten, WHITE } from "../../art/color";
import { circle, clipped, ellipse, type Markup, path, times } from "../../art/svg";
import { at, GOLD, INK, inked, line, paired, wave } from "../inking";
import { eyes } from "./face";
import type { Creature, Motion } from "./motion";

const RED = 0xd93a2e;
const FLAME = 0xf58a2a;
const IVORY = 0xfff3d6;
const JADE = 0x35b095;
const HIDE = "M-46-34Q-46-56-16-55Q18-56 22-36Q22-14-14-14Q-46-14-46-34Z";
const SKULL = "M-29-3Q-31-27 0-28T29-3Q33 14 22 21Q12 28 0 28T-22 21Q-33 14-29-3Z";
/**
 * A flame with its root at the origin and its tip upwards, so that a turn swings it about the
 * root. Mane, tail and crest are all made of it.
 */
const TONGUE = "M-8 0Q-12-14 3-27Q1-15 9-9Q12-3 8 0Z";

function mane(phase: number): Markup {
  const ring = (count: number, reach: number, scale: number, color: number) =>
    times(count, (index) => {
      // Spaces the flames evenly and lets each lag behind its neighbour, so the sway runs round
      // the ring. With 13 flames they stand about 27.7 degrees apart.
      const turn = (360 / count) * index + 4 * wave(phase + index / count);
      return at({ turn }, at({ y: -reach, scale }, path(TONGUE, inked(color, 1.2))));
    });
  return [ring(13, 27, 1.1, FLAME), ring(13, 22, 0.95, GOLD)];
}

/** Wide open in a lunge, and never without its tusks. */
function jaws({ lunge }: Motion): Markup {
  // From 6 at rest to 13 at lunge 1, which drops the floor of the mouth from y 19 to 26. The teeth
  // do not depend on it and stay at the upper lip.
  const gape = 6 + 7 * Math.max(0, lunge);
  return [
    path(`M-20 9Q0 15 20 9Q19 ${12 + gape} 0 ${13 + gape}T-20 9Z`, inked(0x7c1626, 1.2)),
    ellipse(0, 10 + gape, 8, 2.6 + gape / 8, { fill: 0xf27b8a }),
    times(5, (index) => path(`M${index * 6 - 15} ${11 + (index % 2 ? 1 : 0.4)}l3 5l3-5Z`, { fill: WHITE })),
    paired(path("M13 15Q20 15 19 1Q14 6 11 8Z", inked(IVORY, 1.1))),
  ];
}

function head(motion: Motion): Markup {
  const horn = "M-8-25Q-8-46 8-60Q7-42 11-25Q2-20-8-25Z";
  return [
    mane(motion.phase),
    paired(path("M22-17Q38-30 47-26Q45-12 29-6Z", inked(RED)), path("M27-16Q37-24 43-22Q40-13 30-10Z", { fill: JADE })),
    path(SKULL, inked(RED)),
    path(horn, inked(GOLD)),
    line("M-7-33Q2-29 10-33M-5-41Q2-37 9-41M-1-49Q4-46 8-49", darken(GOLD, 0.35), 1.6),
    paired(path("M3-11Q10-22 24-19Q30-17 29-11Q24-14 19-11Q13-12 3-6Z", inked(IVORY, 1.1))),
    paired(ellipse(11.5, -3, 7.6, 8, inked(IVORY, 1.1))),
    at({ y: -2.6, scale: 1.05 }, eyes(11, 0xffb020, motion, true)),
    path("M-9 3Q-10-3 0-4T9 3Q10 10 0 10T-9 3Z", inked(JADE, 1.2)),
    paired(ellipse(4, 5, 1.7, 1.3, { fill: INK })),
    jaws(motion),
    paired(path("M19 13Q32 12 36 20Q30 20 31 27Q24 24 20 29Q16 22 19 13Z", inked(IVORY, 1.1))),
  ];
}

/** The horned beast that comes on the last night of the year, and fears red paper and loud noises. */
export const yearBeast: Creature = {
  height: 116,
  face: [20, -56],
  brow: [22, -84],
  collapses: true,
  draw(motion) {
    const { phase, stride, lunge, fall } = motion;
    // Swing decides which way a step turns the leg, and the sign of x which way it splays in a
    // fall: at fall 1 and stride 0 the leg at -32 turns 70, the one at 20 turns -70.
    const leg = (x: number, swing: number, color: number) =>
      at(
        { x, y: -22, turn: 24 * swing * stride - 70 * Math.sign(x) * fall },
        path("M-10-2Q-10 10-9 16Q-10 22-3 22H8Q13 21 9 14L10-2", inked(color)),
        path("M-12 9Q-8 3-4 7Q0 1 4 7Q9 3 13 9Q6 14 0 12Q-7 14-12 9Z", inked(GOLD, 1)),
        [-3, 2, 7].map((claw) => path(`M${claw - 2} 18Q${claw + 1} 17 ${claw + 2} 22H${claw - 2}Z`, { fill: IVORY })),
      );
    // Three flames from one root, the middle one gold and largest at 1.5 against 1.35 for the
    // others. Each lags a sixth of a phase behind the last.
    const tail = [-38, -12, 14].map((turn, index) =>
      at(
        { x: -42, y: -40, turn: turn - 28 + 8 * wave(phase + index / 6), scale: 1.5 - 0.15 * Math.abs(index - 1) },
        path(TONGUE, inked(index === 1 ? GOLD : FLAME, 1)),
      ),
    );
    // Two rows of six, the lower one set 5 to the right. Index 7 is the second of the lower row
    // and starts at (-24, -37).
    const scales = times(12, (index) => {
      const [x, y] = [-40 + 11 * (index % 6) + 5 * Math.floor(index / 6), -46 + 9 * Math.floor(index / 6)];
      return line(`M${x} ${y}q5.5 7 11 0`, lighten(RED, 0.45), 1.5, 0.9);
    });
    const crest = times(5, (index) =>
      at({ x: -38 + 11 * index, y: -51 - 2 * Math.sin(index), turn: -24, scale: 0.62 }, path(TONGUE, inked(GOLD, 1.4))),
    );
    // The gold ball under the chin is placed apart from the head and does not turn with it. It
    // repeats the head's shifts for lunge, phase and fall, so those terms must change in both
    // places.
    return at(
      { y: 10 * fall },
      tail,
      [leg(-20, -1, darken(RED, 0.28)), leg(20, 1, darken(RED, 0.28))],
      crest,
      path(HIDE, inked(RED)),
      clipped(path(HIDE, {}), scales, ellipse(-12, -12, 32, 11, { fill: IVORY, opacity: 0.9 })),
      path(HIDE, { ...inked(RED), fill: "none" }),
      [leg(-32, 1, RED), leg(7, -1, RED)],
      at({ x: 20 + 4 * lunge, y: -56 + wave(phase) + 18 * fall, turn: 6 * lunge + 14 * fall }, head(motion)),
      circle(20 + 4 * lunge, -23 + wave(phase) + 18 * fall, 5.4, inked(GOLD, 1.2)),
    );
  },
};
