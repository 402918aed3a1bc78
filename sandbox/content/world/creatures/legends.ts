/** Those whom everybody knows from the old books, and would miss a head of. */
import { darken, lighten, WHITE } from "../../art/color";
import { writingBrush } from "../../art/emblems";
import { place } from "../../art/picture";
import { circle, ellipse, type Markup, path, polar, times } from "../../art/svg";
import { text } from "../../art/text";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { ARMS, legs, strike } from "./bipeds";
import { eyes, maw } from "./face";
import { flame } from "./haunts";
import type { Creature, Motion } from "./motion";
import { coil } from "./waterFolk";

/**
 * The list below must hold each index from 0 to one less than this count exactly once. A missing
 * index loses a head, so the two have to be changed together.
 */
const HEADS = 9;
/** From the outer heads to the middle one, which lies in front. */
const HEADS_BY_DEPTH = [0, 8, 1, 7, 2, 6, 3, 5, 4];

/** Xiangliu, the snake whose nine heads eat from nine hills. */
export function nineHeaded(scales: number, belly: number, crest: number): Creature {
  // Drawn about its own centre, so that each neck can set it down at its end. All nine receive the
  // same motion and therefore frown, bite and die together.
  const head = (motion: Motion): Markup => [
    paired(path("M5-9L15-19L12-5Z", inked(crest, 1.1))),
    path("M-12-2Q-11-12 0-12T12-2Q12 9 1 10Q-12 9-12-2Z", inked(scales, 1.3)),
    ellipse(1, 5, 7, 3.6, { fill: belly }),
    at({ x: 1, y: -2, scale: 0.72 }, eyes(8, 0xff3c2c, motion, true), at({ y: 9 }, maw(motion))),
  ];
  return {
    height: 112,
    face: [0, -72],
    brow: [0, -83],
    collapses: true,
    draw(motion) {
      const { lunge, phase, fall } = motion;
      // Heads fan out 20 degrees apart, from -80 to 80. Even ones reach 66 and odd ones 46, so
      // neighbours stand in two rows and do not crowd each other. The middle head ends at y -92,
      // which the scale of 0.78 below brings to about -72, the height given as face. A full fall
      // halves the reach, and a lunge shifts the fan while the roots of the necks stay in place.
      const necks = HEADS_BY_DEPTH.map((index) => {
        const aside = index - (HEADS - 1) / 2;
        const isInner = index % 2 === 1;
        const reach = (isInner ? 46 : 66) * (1 - 0.5 * fall) + 2 * wave(phase + index / HEADS);
        const [x, y] = polar(10 * lunge, -26, reach, aside * 20);
        const neck = `M${aside * 3}-20Q${aside * 4} ${(y - 26) / 2} ${x} ${y + 4}`;
        const scale = aside === 0 ? 1.25 : 1;
        return [
          band(neck, isInner ? darken(scales, 0.12) : scales, 8),
          line(neck, belly, 2.4),
          at({ x, y, scale }, head(motion)),
        ];
      });
      const tail = path("M4-6Q-14-6-13-20Q-12-30-19-38Q-24-26-23-16Q-20 4 4 6Z", inked(scales));
      return at(
        { scale: 0.78 },
        at({ x: -34, y: -12, turn: 10 * wave(phase) }, tail),
        coil(scales, belly, -11, 38),
        coil(scales, belly, -24, 26),
        necks,
      );
    },
  };
}

/** Xingtian, who fights on without a head: his breasts are his eyes, and his navel is his mouth. */
export function headless(skin: number, cloth: number): Creature {
  const shield = [
    circle(0, 0, 19, inked(0x8c3a34)),
    circle(0, 0, 13, inked(GOLD, 1.1)),
    circle(0, 0, 6, inked(0x8c3a34, 1)),
    times(8, (stud) => circle(...polar(0, 0, 16, stud * 45), 1.5, { fill: GOLD })),
  ];
  return {
    height: 112,
    face: [3, -54],
    brow: [0, -92],
    draw(motion) {
      const { phase, stride, lunge } = motion;
      // The two slots differ in depth: held lies beneath the fist and turns in the grip as the
      // lunge grows, while inFront covers the fist and follows only the arm. The axe needs the
      // first and the shield the second.
      const arm = (x: number, turn: number, held: Markup, inFront?: Markup) =>
        at(
          { x, y: -72, turn },
          band("M0 2V24", skin, 12),
          circle(0, 0, 11, inked(lighten(skin, 0.08))),
          at({ y: 29, turn: 40 + 60 * Math.max(0, lunge) }, held),
          circle(0, 29, 8, inked(skin)),
          inFront,
        );
      // The face is the usual eyes and mouth, enlarged to 1.7 and 2 and set on the chest. The fire
      // is drawn before the trunk, which hides its base, and the dark opening of the neck comes
      // after.
      return [
        at({ x: 1, y: -88, scale: 0.85 }, flame(0xff8a2c, wave(phase))),
        at({ scale: 1, scaleX: 1.4 }, legs(darken(skin, 0.2), motion)),
        path("M-31-76Q-18-86-9-85L-8-92H10L11-85Q20-86 33-76Q40-50 27-22Q2-14-23-22Q-37-50-31-76Z", inked(skin)),
        ellipse(1, -92, 9, 3, inked(0x8f2438, 1.2)),
        line("M2-72V-52M-24-50Q-12-43-2-48M28-50Q16-43 6-48", darken(skin, 0.45), 1.4, 0.7),
        at({ x: 3, y: -61, scale: 1.7 }, eyes(8, 0xffc83c, motion, true)),
        at({ x: 3, y: -39, scale: 2 }, maw(motion)),
        path("M-26-27Q2-16 29-27L32-8L19-14L9-4L-3-13L-15-4L-29-10Z", inked(cloth, 1.2)),
        band("M-26-26Q2-15 29-26", GOLD, 2.6),
        arm(-33, 16 + 14 * stride, false, at({ y: 26 }, shield)),
        arm(31, strike(motion) + 14, ARMS.axe),
      ];
    },
  };
}

/** A judge of the dead, in the tall hat of those who fetch them, with his brush and the book of lives. */
export function netherJudge(robe: number, trim: number): Creature {
  const paper = 0xfff4ee;
  const book = [
    path("M-11-13H9Q12-13 12-10V13H-8Q-11 13-11 10Z", inked(0x34508c, 1.2)),
    path("M-4-9H4V6H-4Z", { fill: paper }),
    line("M0-6V3M-8-10V10", INK, 1.2, 0.7),
  ];
  return {
    height: 122,
    face: [2, -60],
    brow: [2, -116],
    draw(motion) {
      const { phase, lunge } = motion;
      const sway = 2 * wave(phase);
      // What the hand holds is turned back by the same angle as the sleeve, so book and brush keep
      // their own upright stance. Even when a full lunge turns the writing arm from -34 to -74
      // degrees, the brush only travels and does not tilt.
      const sleeve = (x: number, turn: number, held: Markup) =>
        at(
          { x, y: -40, turn },
          path("M-7-5Q-13 12-12 24Q0 29 11 23L7-5Z", inked(robe)),
          line("M-12 22Q0 27 11 21", trim, 2.4),
          circle(0, 27, 5, inked(paper, 1.2)),
          at({ y: 27, turn: -turn }, held),
        );
      // Both corners of the hem and the trim on it subtract the same sway, so the robe swings to
      // one side without growing wider. The hat comes after the face to cover the forehead, and
      // its character after the hat.
      return [
        path(`M-15-46Q-30-14 ${-31 - sway} 0Q0 8 ${31 - sway} 0Q30-14 17-46Z`, inked(robe)),
        band(`M${-29 - sway}-2Q0 5 ${29 - sway}-2`, trim, 2.4),
        band("M-20-24Q0-18 22-24", trim, 4),
        line("M-8-45L2-32L12-45", paper, 4),
        at(
          { x: 2, y: -60 + wave(phase) },
          paired(path("M14-12Q26-4 21 16Q16 10 14 2Z", inked(INK, 1))),
          circle(0, 0, 20, inked(paper)),
          at({ x: 2 }, eyes(8, trim, motion, true)),
          path("M-3 9H7Q8 25 2 26T-3 9Z", inked(0xf0607a, 1.1)),
          line("M-7 9Q2 12 11 9", INK, 1.5),
          path("M-20-9L-13-54Q0-60 13-54L20-9Q0-17-20-9Z", inked(robe)),
          band("M-20-10Q0-18 20-10", trim, 4),
          text("判", 0, -35, { size: 21, font: "heavySerif", fill: WHITE }),
        ),
        sleeve(-21, 26, book),
        sleeve(23, -34 - 40 * lunge, place(writingBrush, 4, -8, 0.46)),
      ];
    },
  };
}
