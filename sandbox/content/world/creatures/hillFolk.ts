/** What lives in woods and on peaks. */
import { darken, lighten, WHITE } from "../../art/color";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { legs, strike } from "./bipeds";
import { eyes, maw, mouth } from "./face";
import type { Creature } from "./motion";

const SOOT = 0x3c3648;

export interface BruteTraits {
  /** The colour of its face and fists. Without it, it is a panda. */
  skin?: number;
  /** The colour of a staff in its fist. */
  staff?: number;
}

/** An ape or a bear, up on its hind legs. */
export function brute(fur: number, { skin, staff }: BruteTraits): Creature {
  // Compared with undefined because 0 is a valid colour, black; a plain truth test would turn a
  // black-skinned ape into a panda. The same holds for the staff below.
  const limbs = skin === undefined ? SOOT : fur;
  const apeHead = (bare: number) => [
    paired(circle(24, 1, 7, inked(bare, 1.2))),
    path("M-24 10L-28 2L-23-2Q-24-16-12-20L-8-28L-2-22L5-30L9-21Q24-17 23-2L28 2L24 10Q16 22 0 22T-24 10Z", inked(fur)),
    path("M3-6Q10-16 18-8Q23-1 17 6Q20 19 3 19T-11 6Q-17-1-12-8Q-4-16 3-6Z", inked(bare, 1)),
  ];
  const pandaHead = [
    paired(circle(18, -17, 8.5, inked(SOOT))),
    ellipse(0, 0, 26, 21, inked(fur)),
    at({ x: 3 }, paired(at({ x: 10, turn: -28 }, ellipse(0, 0, 7.6, 9.6, { fill: 0x5c546c })))),
  ];
  return {
    height: 94,
    face: [6, -64],
    brow: [4, -84],
    draw(motion) {
      const pole = staff !== undefined && [band("M0 22V-46", staff, 4), line("M-2-34H2M-2-18H2M-2 14H2", GOLD, 2.4)];
      // The held thing comes before the fist, so the hand closes over it. It turns from 70 to 130
      // degrees in a full forward lunge, on top of the turn of the arm itself.
      const arm = (x: number, turn: number, held?: Markup) =>
        at(
          { x, y: -48, turn },
          path("M-9-3Q0-12 9-3L12 18L7 16L6 24H-6L-8 17L-13 19Z", inked(limbs)),
          at({ y: 28, turn: 70 + 60 * Math.max(0, motion.lunge) }, held),
          circle(0, 28, 9, inked(skin ?? SOOT)),
        );
      // The far arm swings with the stride, the near one strikes. With a staff a fixed 8 degrees
      // is added to the strike; a bare fist adds 30 at rest and -30 at a full lunge, so the punch
      // has a wider sweep of its own.
      return [
        legs(darken(limbs, 0.15), motion),
        ellipse(0, -35, 26, 24, inked(fur)),
        ellipse(4, -30, 15, 14, { fill: skin ?? WHITE, opacity: 0.8 }),
        arm(-23, 14 + 18 * motion.stride),
        arm(23, strike(motion) + (pole ? 8 : 30 - 60 * Math.max(0, motion.lunge)), pole),
        at(
          { x: 4, y: -64 + wave(motion.phase) },
          skin === undefined ? pandaHead : apeHead(skin),
          at(
            { x: 3 },
            eyes(skin === undefined ? 10 : 8, 0xffa52c, motion, true),
            ellipse(0, 7, 2.8, 1.8, { fill: INK }),
            at({ y: 12 }, mouth(motion)),
          ),
        ),
      ];
    },
  };
}

/** What a tree wears on top, around the origin. */
const CROWNS = {
  blossom: (color) => {
    const puff = (x: number, y: number, radius: number, shade: number) =>
      circle(x, y, radius, inked(lighten(color, shade), 1.2));
    const peach = (x: number, y: number) =>
      at({ x, y }, path("M0-7Q9-1 5 4Q2 7 0 5Q-2 7-5 4Q-9-1 0-7Z", inked(0xffb070, 1)));
    // Outer puffs keep the deeper shade and come first; the paler ones in front give the crown its
    // roundness. The white dots look strewn but are computed, so they stay put from frame to
    // frame: the remainder puts the first four at y -8, -19, -10 and -21.
    return [
      [puff(-33, 2, 15, 0), puff(33, 2, 15, 0), puff(-20, -14, 18, 0.15), puff(20, -14, 18, 0.15)],
      [puff(0, -20, 18, 0.3), puff(-14, 1, 14, 0.3), puff(13, 0, 15, 0.35)],
      times(7, (index) => circle(index * 10 - 30, -8 - ((index * 11) % 20), 2, { fill: WHITE })),
      [peach(-31, 15), peach(32, 14), peach(3, -14)],
    ];
  },
  // Tiers are stacked from the widest up, at y 10, -4 and -18 with scales 1, 0.78 and 0.56, so
  // each higher one overlaps the one below.
  needles: (color) =>
    times(3, (tier) =>
      at(
        { y: 10 - 14 * tier, scale: 1 - 0.22 * tier },
        path("M-48 2Q-20-10 0-34Q20-10 48 2L30 6L22 2L10 8L0 3L-10 8L-22 2L-30 6Z", inked(color)),
        path("M-28-9Q-12-20 0-34Q12-20 28-9Q18-6 12-11Q4-5-4-11Q-14-4-28-9Z", inked(WHITE, 0.9)),
      ),
    ),
} satisfies Record<string, (color: number) => Markup>;

/** An old tree that has pulled up its roots. */
export function treant(bark: number, crown: keyof typeof CROWNS, leaves: number): Creature {
  return {
    height: 112,
    face: [2, -48],
    brow: [0, -104],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const bough = (turn: number) =>
        at({ x: 16, y: -38, turn }, band("M0 0L17 5L29-5", bark, 6), band("M29-5L31-16M29-5L40-9M29-5L38 2", bark, 3));
      // A piece of path to be spliced into the trunk outline, which is why it opens with a line
      // command and has no start of its own. Only the two outermost tips move, both the same way:
      // a stride of 1 takes them from 31 and -31 to 35 and -27.
      const roots = `L${31 + 4 * stride} 0H16L10-6L5 1H-6L-11-6L-17 0H${-31 + 4 * stride}`;
      // The mirrored bough only sways; the other one strikes. A negative lunge lifts it steeply,
      // to -55 degrees at -1, and leaves out the sway, while a positive one brings it down to 18
      // plus the sway. The crown comes last to cover the cut top of the trunk.
      return [
        at({ scaleX: -1 }, bough(14 + 5 * wave(phase))),
        bough(lunge < 0 ? 55 * lunge : 18 * lunge + 5 * wave(phase)),
        path(`M-22-72H22Q16-36 21-14${roots}L-21-14Q-16-36-22-72Z`, inked(bark)),
        line("M-13-26Q-11-18-15-10M13-22L15-12M-1-17V-9M-15-58V-50", INK, 1.1, 0.45),
        at({ x: 2, y: -45, scale: 1.15 }, eyes(8, 0xffe23c, motion, true), at({ y: 11 }, maw(motion))),
        at({ y: -74, turn: 2.5 * wave(phase) }, CROWNS[crown](leaves)),
      ];
    },
  };
}

/** A long-legged bird with its wings spread. */
export function bird(plumage: number, tips: number, crest: number): Creature {
  return {
    height: 106,
    face: [14, -82],
    brow: [13, -96],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const feather = (turn: number, scale: number) =>
        at(
          { turn, scale },
          path("M0 0Q-11-26 0-52Q11-26 0 0Z", inked(plumage, 1.1)),
          path("M-4.6-35Q-3.4-44 0-52Q3.4-44 4.6-35L0-39Z", { fill: tips }),
        );
      // Five feathers fan out from one root, from 104 degrees at a scale of 0.72 up to 40 degrees
      // at 1.04, each overlapping the one before. The whole wing turns with beat and lunge, and
      // the pairing below makes both sides beat together.
      const wing = at(
        { x: 9, y: -46, turn: 9 * wave(phase) + 22 * lunge },
        times(5, (index) => feather(104 - 16 * index, 0.72 + 0.08 * index)),
      );
      const plume = (turn: number) =>
        at({ x: -12, y: -34, turn: turn + 4 * wave(phase) }, path("M0 0Q-18-6-36 14Q-14 14 0 0Z", inked(tips, 1.1)));
      // Opens the beak from both sides: the tips are 2 apart at rest, at 11 and 9, and 8 apart at
      // a full lunge, at 14 and 6. A negative lunge leaves it closed.
      const gape = 3 * Math.max(0, lunge);
      // The neck reaches forward by 8 in a lunge and the head by 9, so they stay together; the
      // head is drawn over the end of the neck and hides the small difference.
      return [
        [-1, 1].map((side) =>
          band(`M${6 * side} -28L${7 * side - 2} -14L${8 * side + 5 * side * stride} -1h7`, GOLD, 2),
        ),
        [plume(-34), plume(-12), plume(10)],
        paired(wing),
        ellipse(0, -40, 19, 17, inked(plumage)),
        line("M-2-40q4 5 8 0q4 5 8 0M2-33q4 5 8 0", tips, 1.2, 0.6),
        band(`M6-52Q0-64 ${11 + 8 * lunge} -74`, tips, 9),
        at(
          { x: 13 + 9 * lunge, y: -82 + wave(phase) + 5 * Math.max(0, lunge), turn: 12 * lunge },
          path("M-8-10Q-20-14-20-24Q-12-20-8-21Q-8-27-3-30Q-1-22 9-12Z", inked(crest, 1.1)),
          ellipse(0, 0, 17, 15, inked(plumage)),
          at({ x: 2, y: -2, scale: 0.9 }, eyes(8.5, crest, motion, true)),
          path(`M0 7L20 ${11 + gape}L2 11Z`, inked(darken(GOLD, 0.15), 1)),
          path(`M-1 7Q1 2 6 3L27 ${9 - gape}Z`, inked(GOLD, 1)),
        ),
      ];
    },
  };
}

/**
 * A low spider whose abdomen, legs and head sink by different amounts as it falls, so that it
 * folds up instead of dropping stiffly.
 */
export function spider(shell: number, marks: number): Creature {
  return {
    height: 80,
    face: [14, -34],
    brow: [14, -51],
    collapses: true,
    draw(motion) {
      const { phase, lunge, stride, fall } = motion;
      // Higher indexes give longer legs with higher knees, at y -24, -36 and -48 before the wave.
      // Falling lowers each knee by 16 while the feet stay on the ground, which makes the legs
      // buckle. They are drawn from 2 down to 0, so the shortest lies in front.
      const leg = (index: number) => {
        const [knee, foot] = [30 + 7 * index, 26 + 13 * index + 4 * stride * (index % 2 ? 1 : -1)];
        const top = -24 - 12 * index + 1.5 * wave(phase + index / 3) + 16 * fall;
        return [band(`M8-24L${knee} ${top}L${foot} -1`, SOOT, 3.6), circle(knee, top, 3, inked(marks, 0.9))];
      };
      const fang = at(
        { x: 7, y: 13, turn: -30 * Math.max(0, lunge) },
        path("M-3 0Q-2 8-5 13Q6 9 4-1Z", inked(WHITE, 1)),
      );
      return [
        at(
          { x: -16, y: -48 + wave(phase) + 18 * fall, turn: -20 + 10 * lunge },
          ellipse(0, 0, 30, 28, inked(shell)),
          path("M-13-20H5L-2-9L5 2H-13L-6-9Z", inked(marks, 1)),
          line("M-24-6Q-23-14-18-18", WHITE, 2.4, 0.5),
        ),
        at({ x: 6 }, paired([2, 1, 0].map(leg))),
        at(
          { x: 14 + 4 * lunge, y: -32 + 12 * fall },
          paired(fang),
          ellipse(0, 0, 22, 19, inked(lighten(shell, 0.25))),
          at(
            { x: 2 },
            paired(circle(4, -11, 2.2, inked(marks, 0.7)), circle(11, -11, 1.7, inked(marks, 0.7))),
            eyes(9, marks, motion, true),
            at({ y: 10, scale: 0.8 }, maw(motion)),
          ),
        ),
      ];
    },
  };
}
