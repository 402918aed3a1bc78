/** What lives in deserts, in the deep and in the sky. */
import { darken, lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, path, star, times } from "../../art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "../inking";
import { blush, eyes, maw } from "./face";
import type { Creature } from "./motion";

/** It strikes with the sting over its head. */
export function scorpion(shell: number, venom: number): Creature {
  return {
    height: 92,
    face: [14, -30],
    brow: [14, -46],
    collapses: true,
    draw(motion) {
      const { phase, lunge, stride, fall } = motion;
      // Neighbouring legs step in opposite directions. At a stride of 1 the first foot moves from
      // x 30 to 26 while the second moves from 13 to 17; knees and hips stay put. The return below
      // uses this group twice, mirrored for the other side.
      const legs = times(3, (index) => {
        const step = 4 * stride * (index % 2 ? 1 : -1);
        return band(`M${4 - index * 9}-18L${22 - index * 14}-30L${30 - index * 17 + step}-1`, darken(shell, 0.25), 4);
      });
      // Both claws come from here, and fall turns each a further 40 degrees so that they droop
      // together. The far one is drawn before the body and the near one after it, lower down.
      const claw = (turn: number, y = -20) =>
        at(
          { x: 28, y, turn: turn + 40 * fall },
          band("M0 0L15-6", shell, 6),
          path("M12-8Q18-26 36-22Q28-17 27-12Q34-12 38-6Q28 4 16 1Z", inked(shell)),
        );
      // A lunge may be negative, and the tail then draws back half as far as it shoots forward: 1
      // gives a reach of 16, and -1 gives -8.
      const reach = 16 * Math.max(0, lunge) - 8 * Math.max(0, -lunge);
      // The first three joints hold the tail to the body; only the last two follow reach and fall.
      // At a full lunge the fourth moves by 6.4 and the fifth by 16, which bends the tail over
      // instead of sliding it.
      const joints = [
        [-34, -24],
        [-46, -42],
        [-46, -62],
        [-34 + reach * 0.4, -78 + 40 * fall],
        [-16 + reach, -86 + 56 * fall],
      ];
      const spine = `M-24-20L${joints.map((joint) => joint.join(" ")).join("L")}`;
      // Beads shrink from a radius of 11 to 5.8 towards the tip. The offset of an eighth for each
      // index makes the bob run along the tail, while the spine beneath stays still.
      const tail = joints.map(([x = 0, y = 0], index) =>
        circle(x, y + wave(phase + index / 8), 11 - index * 1.3, inked(index % 2 ? lighten(shell, 0.12) : shell)),
      );
      // The sting is placed apart from the joints, with numbers that follow the last one closely:
      // at fall 1 it lies at y -26 and that joint at -30. Change one and the other must follow, or
      // the sting comes loose.
      const sting = at(
        { x: -6 + reach * 1.4, y: -84 + 58 * fall, turn: 30 + 30 * lunge },
        circle(0, 0, 17, { fill: halo(venom, 0.6) }),
        path("M-9-3Q-4-13 6-8Q16-4 19 10Q9 2 0 6Q-8 6-9-3Z", inked(venom, 1.2)),
      );
      return [
        at({ x: 2 }, claw(-26 + 8 * wave(phase))),
        [at({ scaleX: -1, x: -10 }, legs), legs],
        band(spine, darken(shell, 0.2), 9),
        tail,
        sting,
        [-26, -14, -2].map((x, index) => ellipse(x, -21 - index, 17, 13 + index, inked(lighten(shell, 0.06 * index)))),
        claw(22 - 34 * lunge, -12),
        ellipse(14, -26, 23, 18, inked(lighten(shell, 0.15))),
        line("M0-36Q6-42 14-42", WHITE, 2.2, 0.5),
        at({ x: 17, y: -28 }, eyes(9, venom, motion, true), at({ y: 9, scale: 0.9 }, maw(motion))),
      ];
    },
  };
}

/** A bell of jelly over trailing arms. */
export function jellyfish(bell: number, light: number): Creature {
  return {
    height: 100,
    face: [3, -62],
    brow: [1, -92],
    draw(motion) {
      const { phase, lunge } = motion;
      const beat = wave(phase);
      // Arms and dome both take their edge from these two values, so they stay joined through the
      // beat. At a beat of 1 the bell is 36.5 wide to each side with its rim at -44; at -1 it is
      // 31.5 and -48.
      const [half, rim] = [34 + 2.5 * beat, -46 + 2 * beat];
      // Each arm bends first against its drift and then along it. With a drift of 16 the control
      // point moves 8 back, the middle 6.4 forward and the end the full 16, so the tips trail the
      // most.
      const arms = times(6, (index) => {
        const x = (index - 2.5) * 10;
        const drift = 5 * wave(phase + index / 6) + 16 * lunge;
        return band(
          `M${x} ${rim}Q${x - drift * 0.5} -32 ${x + drift * 0.4} -20T${x + drift} -3`,
          index % 2 ? light : lighten(bell, 0.3),
          3.6,
        );
      });
      const dome = `M${-half} ${rim}Q${-half - 2}-92 0-93T${half} ${rim}Q${half * 0.66} ${rim + 9} ${half * 0.34} ${rim + 1}Q0 ${rim + 11} ${-half * 0.34} ${rim + 1}Q${-half * 0.66} ${rim + 9} ${-half} ${rim}Z`;
      return at(
        { y: -7 - 3 * beat },
        ellipse(0, -64, 52, 46, { fill: halo(light, 0.7) }),
        arms,
        path(dome, inked(bell)),
        ellipse(0, -54, half * 0.72, 9, { fill: WHITE, opacity: 0.22 }),
        line("M-22-68Q-18-82-6-86", WHITE, 3.4, 0.7),
        [
          circle(17, -80, 3, { fill: light }),
          circle(24, -69, 2.2, { fill: light }),
          circle(6, -86, 2.2, { fill: light }),
        ],
        at({ x: 4, y: -64 }, eyes(10, light, motion), at({ y: 8 }, blush(16), maw(motion))),
      );
    },
  };
}

/** A puff of cloud with a face. One from the night sky wears a star. */
export function cloudling(puff: number, crest: number, starry = false): Creature {
  // Each entry is x, y and radius. Later puffs cover earlier ones, so the large middle one stays
  // last.
  const PUFFS = [
    [-27, -24, 15],
    [27, -25, 16],
    [-15, -42, 17],
    [15, -43, 17],
    [-13, -16, 15],
    [14, -16, 15],
    [0, -30, 23],
  ];
  return {
    height: 88,
    face: [3, -32],
    brow: [0, -60],
    draw(motion) {
      const { phase, lunge } = motion;
      const sway = wave(phase);
      // Drawn twice: first darker and 1.8 larger, then in the plain colour. Only the outer rim of
      // the dark layer shows, which gives the cloud one outline instead of a ring around every
      // puff. Both passes must use the same phase offsets, or the rim would vary in width.
      const body = (grow: number, attributes: object) =>
        PUFFS.map(([x = 0, y = 0, radius = 0], index) =>
          circle(x, y, radius + grow + 0.8 * wave(phase + index / 4), { ...attributes }),
        );
      const ornament = starry
        ? [circle(0, 0, 20, { fill: halo(crest, 0.8) }), star(0, 0, 15, 6.4, 5, inked(crest, 1.2))]
        : paired(band("M0 6Q2-8 12-8T18 2T9 3", crest, 3));
      // The trailing wisp comes first so that the puffs hide its root. Its tip lies at x -58 and
      // stretches back to -64 at a full lunge.
      return at(
        { y: -8 - 2.5 * sway },
        path(`M-30-16Q-52-14 ${-58 - 6 * lunge} ${-2 + 3 * sway}Q-36 0-18-6Z`, inked(puff, 1.2)),
        body(1.8, { fill: darken(puff, 0.5) }),
        body(0, { fill: puff }),
        ellipse(0, -10, 28, 7, { fill: darken(puff, 0.12), opacity: 0.5 }),
        line("M-24-44Q-18-56-8-57", WHITE, 3, 0.7),
        at({ y: -66, turn: 8 * sway }, ornament),
        at({ x: 4, y: -32 }, eyes(10.5, crest, motion), at({ y: 9 }, blush(17), maw(motion))),
        starry && [circle(-30, -52, 2.4, { fill: GOLD }), circle(32, -48, 2, { fill: GOLD })],
      );
    },
  };
}
