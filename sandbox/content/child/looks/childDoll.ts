/*
 * Draws the children as vector dolls that differ only in hair and colors. A look goes in, and a
 * creature comes out whose draw method is called with a motion for each pose. The origin lies at
 * the feet and up is negative; the head and hair are drawn around their own middle and then moved
 * up to HEAD_Y. Hair comes in two layers, one behind the body and one on the head.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { circle, ellipse, type Markup, path, times } from "@sandbox/content/art/svg";
import { blush, eyes } from "@sandbox/content/world/creatures/face";
import type { Creature, Motion } from "@sandbox/content/world/creatures/motion";
import { at, band, GOLD, INK, inked, line, paired, wave } from "@sandbox/content/world/inking";

const SKIN = 0xffe3cd;
const SHOE = 0x5a3a4a;

/** All children are as tall, so that their gear fits every one. */
export const CHILD_HEIGHT = 96;
/** The fist that holds a weapon, and the place on the back where wings grow. */
export const FIST = { x: 25, y: -27 } as const;
/**
 * Tied to the figure drawn below, as FIST is: if the body changes, gear placed by these points no
 * longer meets it.
 */
export const BACK = { x: -2, y: -36 } as const;
const HEAD_Y = -60;

/**
 * Both layers are optional. The first gets the sway, to swing behind the body; the second gets the
 * ribbon's color and moves with the head.
 */
interface Hair {
  back?(color: number, sway: number): Markup;
  top?(color: number, ribbon: number): Markup;
}

/** About the middle of the head, which has a radius of 23. */
const HAIR = {
  buns: {
    top: (color, ribbon) =>
      paired(
        circle(18, -23, 9.5, inked(color)),
        path("M10-15Q18-12 25-15", { fill: "none", stroke: ribbon, strokeWidth: 3.4 }),
        path("M25-15Q34-12 33-3M25-15Q29-7 26 0", { fill: "none", stroke: ribbon, strokeWidth: 2.6 }),
      ),
  },
  ponytail: {
    back: (color, sway) => path(`M-6-24Q-40-30 ${-43 + sway} 4Q-38 18 ${-45 + sway} 26Q-22 22-22-2Z`, inked(color)),
    top: (color, ribbon) => [circle(-8, -25, 6, inked(color)), band("M-14-22Q-9-18-3-21", ribbon, 2.6)],
  },
  tuft: {
    top: (color, ribbon) => [
      path("M-5-20Q-12-36-2-40Q0-34 5-41Q13-34 6-20Z", inked(color)),
      band("M-5-22Q1-19 7-22", ribbon, 2.6),
    ],
  },
  braids: {
    // Four shrinking circles on either side, from radius 6 down to 4.2. Sway is multiplied by the
    // index, so the top one stays at the head and the lowest swings furthest.
    back: (color, sway) =>
      [-1, 1].map((side) =>
        times(4, (index) =>
          circle(side * (23 + index) + sway * index * 0.4, 2 + 9 * index, 6 - 0.6 * index, inked(color)),
        ),
      ),
    top: (_color, ribbon) => paired(path("M20 0L30-5L29 5ZM20 0L12-5L13 5Z", inked(ribbon, 1))),
  },
  loose: {
    back: (color, sway) =>
      path(`M-23-8Q-32 20 ${-30 + sway} 44Q0 34 ${29 + sway} 44Q32 20 23-8Z`, inked(darken(color, 0.08))),
    top: (_color, ribbon) => [
      path("M-13-21L-11-33L-5-26L1-36L7-26L13-33L15-21Z", inked(GOLD, 1.1)),
      circle(1, -25, 2.6, inked(ribbon, 0.8)),
    ],
  },
  horns: {
    back: (color, sway) => path(`M-22-6Q-34 14 ${-28 + sway} 30Q-14 24-10 10Z`, inked(color)),
    top: (color, ribbon) =>
      paired(path("M9-19Q10-32 20-38Q19-32 25-31Q18-27 18-15Z", inked(ribbon, 1.2)), circle(4, -22, 3, inked(color))),
  },
} satisfies Record<string, Hair>;

export interface ChildLook {
  hair: keyof typeof HAIR;
  hairColor: number;
  robe: number;
  trim: number;
  eyes: number;
}

/**
 * The fringe is painted over the face's circle and the features come after it, so hair never hides
 * the eyes.
 */
function head(look: ChildLook, motion: Motion): Markup {
  const { top }: Hair = HAIR[look.hair];
  const color = look.hairColor;
  return [
    circle(0, 0, 23, inked(SKIN)),
    path("M-23.5 1Q-27-24 0-25.5Q27-24 23.5 1Q20-8 15-10Q4-4-2-13Q-10-3-18-7Q-22-4-23.5 1Z", inked(color)),
    line("M-13-17Q-6-22 3-21", lighten(color, 0.45), 2.6, 0.7),
    top?.(color, look.trim),
    at({ x: 3, y: 3 }, eyes(9.5, look.eyes, motion), at({ y: 7.5 }, blush(15)), line("M-3 9Q0 12 3 9", INK, 1.5)),
    circle(3, -10.5, 1.8, { fill: 0xe8483a }),
  ];
}

/** A small child in a robe, with a large head. */
export function childDoll(look: ChildLook): Creature {
  const { robe, trim, hair, hairColor } = look;
  return {
    height: CHILD_HEIGHT,
    face: [3, HEAD_Y],
    brow: [0, HEAD_Y - 22],
    draw(motion) {
      const { stride, lunge, phase } = motion;
      // The type is widened to Hair because satisfies keeps the exact shape of each style, and
      // buns and tuft have no back to take out.
      const { back }: Hair = HAIR[hair];
      const sway = 2 * wave(phase);
      // A negative lunge counts as none, so drawing back does not pull the fist behind its resting
      // place.
      const reach = Math.max(0, lunge);
      // At rest this is FIST itself; a lunge of 1 brings it to x 30, y -35, forward and up.
      const fist = { x: FIST.x + 5 * reach, y: FIST.y - 8 * reach };
      // A bent sleeve with a hand at its end. The bend lies 2 beyond halfway: from shoulder 11 to
      // a fist at 25 it is at x 20.
      const arm = (shoulder: number, x: number, y: number) => [
        band(`M${shoulder}-38Q${(shoulder + x) / 2 + 2} -34 ${x} ${y}`, lighten(robe, 0.12), 9),
        circle(x, y + 1, 4.8, inked(SKIN, 1.2)),
      ];
      // Painted from back to front: hair behind, shoes, far arm, robe with its trimmings, near
      // arm, and the head last. Stride moves the shoes in opposite directions from x 9 and x -7.
      return [
        at({ y: HEAD_Y }, back?.(hairColor, sway)),
        [1, -1].map((side) => ellipse(side * 8 + 6 * side * stride + 1, -3, 7.5, 4.5, inked(SHOE, 1.2))),
        arm(-10, -23, -24 + sway / 2),
        path(`M-11-42H12Q15-26 ${22 + sway / 2} -8Q0-1-21-8Q-15-26-11-42Z`, inked(robe)),
        line(`M-20-9Q0-2 ${21 + sway / 2} -9`, trim, 3.4),
        path("M-8-42L2-30L11-42L7-42L2-36L-3-42Z", inked(WHITE, 0.9)),
        band("M-14-25Q1-20 16-25", trim, 3.6),
        path(`M3-23L${8 + sway} -9L${2 + sway} -10Z`, inked(trim, 0.9)),
        arm(11, fist.x, fist.y),
        at({ y: HEAD_Y, turn: 1.2 * sway }, head(look, motion)),
      ];
    },
  };
}
