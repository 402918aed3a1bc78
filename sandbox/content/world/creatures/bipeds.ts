/*
 * Draws the two-legged fighters: a horned demon with a weapon and a golem of boulders. Both return
 * anchor points and a `draw` that lists shapes from back to front, and both share `legs` and
 * `strike`. Negative lunge winds the blow up and positive lunge delivers it, so parts that react
 * only to the blow clamp lunge at zero.
 */
import { darken, lighten } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, rect } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { eyes, maw } from "./face";
import type { Creature, Motion } from "./motion";

const BONE = 0xfff0cf;
const WOOD = 0x8a5a36;

/** Each points up from the fist. */
export const ARMS = {
  club: [
    path("M-2.5 8L-7-28Q0-40 7-28L2.5 8Z", inked(WOOD)),
    paired(path("M6-29L12-27L6-23ZM5-19L10-16L4-13Z", inked(BONE, 0.9))),
  ],
  axe: [
    band("M0 14V-46", WOOD, 3),
    paired(path("M2-39Q10-40 14-48Q25-33 14-18Q10-27 2-27Z", inked(0xcfdae6, 1.2))),
    circle(0, -33, 3.6, inked(GOLD, 1)),
  ],
};

/** The angle of the striking arm, clockwise from hanging down: raised behind, then brought down in front. */
export function strike({ lunge, phase }: Motion): number {
  // The two directions scale differently. With no wave, lunge 0 gives -55, a full wind-up at -1
  // gives -110, and a full blow at 1 gives -70.
  return -55 + 4 * wave(phase) + (lunge < 0 ? 55 * lunge : -15 * lunge);
}

export function legs(color: number, { stride }: Motion): Markup {
  // The legs swing against each other: at stride 1 one turns by -26, the other by 26. The hips sit
  // at -18 and the soles 18 below, so a standing figure touches y = 0.
  return [1, -1].map((side) =>
    at({ x: side * 9, y: -18, turn: -26 * side * stride }, path("M-7-2L-6 18H9Q10 13 6 11L7-2Z", inked(color))),
  );
}

export interface DemonTraits {
  arms: keyof typeof ARMS;
  hair: number;
  cloth: number;
  /** A bull's horns and muzzle, and armour. */
  bull?: boolean;
}

function demonHead(skin: number, { hair, bull }: DemonTraits, motion: Motion): Markup {
  const horn = bull ? "M15-14Q30-14 29-36Q44-14 21-3Z" : "M8-19Q12-28 17-33Q21-22 17-14Z";
  // Built for every demon but shown only on a bull; the others get `maw` in its place.
  const snout = [
    ellipse(0, 12, 13, 8.5, inked(lighten(skin, 0.5), 1.2)),
    paired(ellipse(5, 10.5, 1.8, 2.4, { fill: INK })),
    band("M-4 14Q-6 23 0 23T4 14", GOLD, 1.6),
  ];
  // Ears come before the skull, which hides their roots, and horns after the hair, so that they
  // grow out of it.
  return [
    paired(path("M20-4L34-7Q31 5 21 7Z", inked(skin))),
    ellipse(0, 0, 24, 21, inked(skin)),
    path("M-17-14L-14-25L-7-21L-1-32L5-22L13-27L16-14L8-15L3-9L-3-15Z", inked(hair, 1.2)),
    paired(path(horn, inked(BONE, 1.2))),
    at({ x: 4 }, eyes(10, bull ? 0xff3c2c : 0xffc83c, motion, true), bull ? snout : at({ y: 11 }, maw(motion))),
  ];
}

/** A horned fighter on two legs. */
export function demon(skin: number, traits: DemonTraits): Creature {
  const { cloth, bull } = traits;
  return {
    height: 98,
    face: [3, -66],
    brow: [3, -86],
    draw(motion) {
      // The arm turns about the shoulder, and the held weapon turns again about the fist, so the
      // angles add up. At rest the weapon leans -55 + 78 = 23 degrees from upright, at full
      // wind-up -32, at full blow -70 + 138 = 68. The fist is drawn after the weapon to close over
      // its handle.
      const arm = (x: number, turn: number, held?: Markup) =>
        at(
          { x, y: -42, turn },
          band("M0 0V17", skin, 9),
          at({ y: 20, turn: 78 + 60 * Math.max(0, motion.lunge) }, held),
          circle(0, 20, 6.4, inked(skin)),
          bull && path("M-9 5Q-10-8 0-8T9 5Q0 9-9 5Z", inked(GOLD, 1.2)),
        );
      const cape = `M-14-50Q-34-34 ${-36 + 3 * wave(motion.phase)} -8Q-10-4 16-14Z`;
      // The cape belongs to a bull only and lies behind the rest. Both arms come after the body,
      // and the head is last, over the shoulders.
      return [
        bull && path(cape, inked(cloth)),
        legs(darken(skin, 0.15), motion),
        ellipse(0, -33, 19, 19, inked(skin)),
        ellipse(3, -31, 11, 10, { fill: lighten(skin, 0.35) }),
        path("M-19-25Q0-20 19-25L20-13L11-15L4-8L-4-14L-20-12Z", inked(cloth, 1.2)),
        band("M-18-25Q0-20 18-25", GOLD, 2),
        arm(-17, 22 + 18 * motion.stride),
        arm(17, strike(motion), ARMS[traits.arms]),
        at({ x: 3, y: -64 + wave(motion.phase) }, demonHead(skin, traits, motion)),
      ];
    },
  };
}

/** Boulders held together by a light. A crowned one has crystals growing from it. */
export function golem(stone: number, light: number, crowned = false): Creature {
  const crystal = (x: number, y: number, turn: number, scale: number) =>
    at({ x, y, turn, scale }, path("M-5 4L-6-12L0-22L6-12L5 4Z", inked(light, 1.1)), line("M0-18V0", 0xffffff, 1, 0.7));
  // The extra height makes room for the crown: its middle crystal ends at -64 - 13 - 22 = -99.
  return {
    height: crowned ? 100 : 84,
    face: [5, -62],
    brow: [4, -80],
    draw(motion) {
      // The shoulder boulder comes last and covers the joint, so the arm can turn without showing
      // a gap.
      const arm = (x: number, turn: number) =>
        at(
          { x, y: -50, turn },
          rect(-6, 4, 12, 16, inked(darken(stone, 0.2))),
          path("M-10 18L0 14L11 18L13 32L5 38L-9 36L-13 28Z", inked(stone)),
          path("M-11-4L-3-11L9-8L12 3L3 10L-9 7Z", inked(lighten(stone, 0.1))),
        );
      // Any fall above zero swaps the glowing slits for drawn eyes, and the dark visor below
      // vanishes at the same moment. Keep both conditions alike.
      const gaze = motion.fall > 0 ? eyes(7, light, motion) : paired(path("M3 0L12-4L11 3H4Z", inked(light, 0.9)));
      const sprout = path("M-14-12Q-6-20 10-15L14-10Q6-12 2-8Q-6-13-14-8Z", inked(0x74b84a, 1));
      // The striking arm lies behind the torso, the other in front. With its own offset the strike
      // goes from -20 at rest to -75 in the wind-up and -95 in the blow. Halo and core share the
      // centre (3, -35), and only the halo pulses.
      return [
        crowned && [crystal(-26, -56, -28, 1.2), crystal(26, -56, 26, 1)],
        legs(darken(stone, 0.2), motion),
        arm(25, strike(motion) + 35 - 60 * Math.max(0, motion.lunge)),
        path("M-25-52L-8-60L18-58L26-46L18-18L2-13L-17-18Z", inked(stone)),
        line("M-17-28L-10-31L-8-22M20-44L13-42", INK, 1, 0.5),
        circle(3, -35, 14 + 2 * wave(motion.phase), { fill: halo(light) }),
        path("M3-42L9-35L3-28L-3-35Z", inked(lighten(light, 0.4), 1)),
        arm(-26, 12 + 16 * motion.stride),
        at(
          { x: 4, y: -64 + wave(motion.phase) },
          crowned && [crystal(-10, -11, -22, 0.7), crystal(11, -11, 22, 0.7), crystal(0, -13, 0, 1)],
          path("M-18-6L-11-16L11-16L19-6L17 10L6 15L-14 12Z", inked(lighten(stone, 0.1))),
          !crowned && sprout,
          at({ x: 2 }, path("M-15-6L0-3L15-6L14 5H-13Z", { fill: INK, opacity: motion.fall > 0 ? 0 : 0.75 }), gaze),
        ),
      ];
    },
  };
}
