/** What lives in ponds and rivers. */
import { darken, lighten, WHITE } from "../../art/color";
import { circle, clipped, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { eyes, maw } from "./face";
import type { Creature, Motion } from "./motion";

const CREAM = 0xfff0cf;
const WATER = 0x7fd8ff;
const TONGUE = 0xf2607a;

/** It squats with a coin in its mouth, and strikes with its tongue. */
export function toad(skin: number, warts: number): Creature {
  return {
    height: 72,
    face: [8, -44],
    brow: [8, -60],
    collapses: true,
    draw(motion) {
      const { lunge, phase, stride } = motion;
      // The sole lies at y 0, the ground line. The three feet rest at x -30, -5 and 29; at stride
      // 1 they stand at -34, -1 and 25, so the middle foot moves against the outer two.
      const foot = (x: number) => at({ x }, path("M-7-9L-12 0H-5L-2-3L1 0H6L7-3L13 0L7-9Z", inked(skin, 1.2)));
      const spots = [
        circle(-28, -38, 4.5, inked(warts, 0.9)),
        circle(-19, -49, 3.2, inked(warts, 0.9)),
        circle(-17, -35, 2.6, inked(warts, 0.9)),
      ];
      const coin = [circle(0, 0, 8, inked(GOLD, 1.2)), path("M-2.5-2.5H2.5V2.5H-2.5Z", { fill: INK })];
      // The open mouth takes the place of the closed lips and the coin once lunge passes 0.3. The
      // tongue's tip lies at x 30 + 28 * lunge: about 38 when it first shows, 58 at lunge 1. A
      // negative lunge leaves the mouth shut.
      const gape = [
        path("M-14-39Q10-33 38-40Q34-16 12-16T-14-39Z", inked(0x8f2438, 1.2)),
        band(`M10-24Q30-20 ${30 + 28 * lunge} -30`, TONGUE, 6),
      ];
      return [
        ellipse(30, -15, 13, 12, inked(darken(skin, 0.2))),
        at({ x: 9, y: -56 }, paired(circle(17, 0, 12.5, inked(skin)))),
        path("M-40-22Q-42-54-6-59Q38-62 42-36Q44-4 4-4Q-38-2-40-22Z", inked(skin)),
        ellipse(12, -20, 23 + wave(phase), 14 + 1.5 * wave(phase), inked(CREAM, 1)),
        spots,
        ellipse(-29, -15, 16, 13, inked(skin)),
        foot(-30 - 4 * stride),
        [band("M-7-24L-5-8M31-22L29-8", skin, 7), foot(-5 + 4 * stride), foot(29 - 4 * stride)],
        at(
          { x: 9, y: -57 },
          paired(circle(17, 0, 9, { fill: CREAM })),
          at({ scale: 1.25 }, eyes(13.6, warts, motion, true)),
        ),
        lunge > 0.3 ? gape : [at({ x: 14, y: -31 }, coin), line("M-14-41Q10-31 39-40", INK, 1.8)],
      ];
    },
  };
}

/** One turn of a snake's body on the ground. */
export const coil = (scales: number, belly: number, down: number, reach: number): Markup => [
  ellipse(-4, down, reach, 11, inked(scales)),
  line(`M${4 - reach} ${down + 4}Q-4 ${down + 12} ${reach - 12} ${down + 4}`, belly, 3),
  times(4, (index) => at({ x: (index - 1.8) * reach * 0.4, y: down - 1 }, diamond(darken(scales, 0.3)))),
];

/** A snake's, or with a mane a dragon's, seen from the front. */
export function serpentHead(scales: number, belly: number, mane: number | undefined, motion: Motion): Markup {
  // Tests for undefined, since a mane of 0 is black and still makes a dragon.
  const isDragon = mane !== undefined;
  const antlers = paired(band("M9-14Q13-26 22-32M14-23L11-32M18-28L26-25", CREAM, 2.6));
  // Placed for a dragon alone. The fallback to scales gives the colour argument a number when a
  // snake leaves the ruff unused.
  const ruff = paired(path("M10-16L30-17L25-8L36-3L26 3L32 13L14 14Z", inked(mane ?? scales, 1.2)));
  const hood = [
    path("M0-17Q34-16 29 10Q24 28 0 36Q-24 28-29 10Q-34-16 0-17Z", inked(darken(scales, 0.2))),
    path("M0-6Q25-8 22 10Q18 24 0 31Q-18 24-22 10Q-25-8 0-6Z", { fill: belly, opacity: 0.8 }),
  ];
  const sway = 2 * wave(motion.phase);
  const snout = [
    ellipse(0, 8, 13, 6.5, inked(belly, 1.1)),
    paired(circle(4.5, 5.5, 1.2, { fill: INK }), line(`M12 8Q24 ${2 + sway} 24 14T33 21`, GOLD, 1.6)),
  ];
  return [
    isDragon ? [ruff, antlers] : hood,
    path("M-21-3Q-20-18 0-18T21-3Q21 15 2 17Q-21 15-21-3Z", inked(scales)),
    at({ y: -11 }, diamond(belly)),
    at(
      { x: 3 },
      at({ y: -2 }, eyes(10, isDragon ? 0xffc83c : 0xff3c2c, motion, true)),
      isDragon ? snout : line(`M0 10V${19 + sway}l-3 4m3-4l3 4`, TONGUE, 1.8),
      at({ y: isDragon ? 11 : 9 }, maw(motion)),
    ),
  ];
}

/** A coiled snake. With a mane it is a dragon, antlers, whiskers and all. */
export function serpent(scales: number, belly: number, mane?: number): Creature {
  const isDragon = mane !== undefined;
  return {
    height: 104,
    face: [14, -76],
    brow: [11, -92],
    collapses: true,
    draw(motion) {
      const { lunge, phase, fall, stride } = motion;
      // The head's place, which the neck follows. With wave(phase) at 0 it rests at (12, -76);
      // lunge 1 gives (22, -68) and fall 1 gives (28, -28), lower because y grows downwards. A
      // negative lunge draws the head back in x, but the clamp keeps it from rising.
      const [x, y] = [12 + 10 * lunge + 2 * wave(phase) + 16 * fall, -76 + 8 * Math.max(0, lunge) + 48 * fall];
      // Runs from (8, -22) among the coils to 4 left of and 4 below the head's place. Built from
      // the same x and y, it stays joined to the head however that moves.
      const neck = `M8-22Q${-26 + 6 * stride} ${-40 + 14 * fall} ${x - 4} ${y + 4}`;
      return [
        at(
          { x: -34, y: -12, turn: 10 * wave(phase) },
          path("M4-6Q-14-6-13-20Q-12-30-19-38Q-24-26-23-16Q-20 4 4 6Z", inked(scales)),
          isDragon && path("M-18-30Q-32-36-26-52Q-22-46-18-47Q-14-50-14-56Q-3-40-18-30Z", inked(mane, 1.2)),
        ),
        coil(scales, belly, -11, 38),
        coil(scales, belly, -24, 28),
        [band(neck, scales, 18), at({ x: 3.5 }, line(neck, belly, 8))],
        at({ x, y, turn: 10 * lunge + 20 * fall }, serpentHead(scales, belly, mane, motion)),
      ];
    },
  };
}

/**
 * Declared below the functions that use it, which works because they run after the module has
 * loaded. Calling them at module level above this line would throw.
 */
const diamond = (fill: number): Markup => path("M0-4L4 0L0 4L-4 0Z", { fill });

export function crab(shell: number): Creature {
  return {
    height: 74,
    face: [2, -38],
    brow: [2, -58],
    collapses: true,
    draw(motion) {
      const { lunge, phase, fall, stride } = motion;
      // Three legs for one side; paired repeats them for the other. Feet stand 11 apart, at x 51,
      // 40 and 29 when stride is 0.
      const legs = times(3, (index) => {
        // Neighbouring legs swing against each other: at stride 1 the steps are -4, 4 and -4.
        const step = 4 * stride * (index % 2 ? 1 : -1);
        return band(`M18-20L${46 - index * 8} ${-24 + index * 5}L${51 - index * 11 + step} -1`, darken(shell, 0.2), 4);
      });
      // The arm turns about its shoulder at (26, -30). Scale applies to the pincer alone, past the
      // wrist at (14, -18), so a bigger claw keeps the same arm. The cream finger opens and shuts
      // with the phase.
      const claw = (turn: number, scale: number) =>
        at(
          { x: 26, y: -30, turn: turn + 60 * fall },
          band("M0 0L14-10V-18", shell, 6),
          at(
            { x: 14, y: -18, scale },
            at({ x: -3, y: -7, turn: -16 - 12 * wave(phase) }, path("M3 3Q-12-4-3-22Q-1-10 6-6Z", inked(CREAM, 1.2))),
            path("M0 3Q-12 0-8-10Q-2-12 2-12L0-16L4-18L1-22L3-31Q20-18 13-4Q9 4 0 3Z", inked(shell)),
            line("M9-18Q12-12 10-7", WHITE, 1.8, 0.6),
          ),
        );
      // Legs and claws come before the shell, which hides where they join. The left claw is the
      // same drawing mirrored, a little smaller, and idles with the phase; the right one, at scale
      // 1.3, swings by 42 degrees at lunge 1.
      return [
        paired(legs),
        at({ scaleX: -1 }, claw(4 * wave(phase), 0.95)),
        claw(42 * lunge, 1.3),
        at({ x: 2 }, paired(circle(14, -49, 11, inked(shell)), circle(14, -50, 8, inked(CREAM, 1.2)))),
        path("M-34-28L-38-38L-29-38L-29-46L-20-43Q0-51 20-43L29-46L29-38L38-38L34-28Q30-8 0-8T-34-28Z", inked(shell)),
        path("M-22-19Q0-26 22-19Q14-9 0-9T-22-19Z", inked(CREAM, 1)),
        line("M-8-22V-10M8-22V-10", INK, 0.9, 0.4),
        line("M-25-35Q-20-41-12-42", WHITE, 2.4, 0.5),
        at({ x: 2, y: -50 }, eyes(14, 0x3c8ae0, motion, true)),
        at({ x: 3, y: -33, scale: 1.3 }, maw(motion)),
      ];
    },
  };
}

/** A great fish that rides a wave of its own. */
export function carp(scales: number, fins: number): Creature {
  // Serves both as the fish's outline and as the clip for its belly and plates, so all three keep
  // to one edge.
  const body = "M-34-2Q-20-28 10-27Q40-25 42 2Q40 25 10 25Q-18 24-34-2Z";
  return {
    height: 92,
    face: [20, -52],
    brow: [18, -76],
    collapses: true,
    draw(motion) {
      const sway = wave(motion.phase);
      const fin = (d: string, ribs: string) => [path(d, inked(fins, 1.2)), line(ribs, WHITE, 1, 0.6)];
      // Nine arcs in three rows of three. The remainder of index is the column, 9 further left and
      // 3 lower each time; the quotient is the row, 11 apart. Index 5 is column 2 of row 1 and
      // starts at (-20, -3).
      const plates = times(9, (index) =>
        line(`M${-2 - 9 * (index % 3)} ${-20 + 11 * Math.floor(index / 3) + 3 * (index % 3)}q-7 5 0 10`, fins, 1.6),
      );
      const crest = "M-40 0Q-50-14-36-17Q-38-8-28-10Q-28-26-12-22Q-4-32 8-22Q22-28 26-12Q36-10 34-18Q48-12 38 0Z";
      // The wave is painted first and stays on the ground line while the fish bobs, tilts and
      // falls in front of it. The mouth's two ellipses gain 3 in height at lunge 1. Their clamp
      // matters: a lunge below about -0.67 would make the inner radius negative.
      return [
        path(crest, inked(WATER, 1.2)),
        line("M-26-4q6-8 12 0M-6-6q7-9 14 0M16-4q6-7 12 0", WHITE, 2),
        at(
          { y: -50 + 2.5 * sway + 22 * motion.fall, turn: -10 + 14 * motion.lunge + 24 * motion.fall },
          at(
            { x: -30, y: -2, turn: 12 + 12 * sway },
            fin("M2 0Q-6-26-28-28Q-26-10-15 0Q-26 8-26 24Q-6 20 2 0Z", "M-3-3L-21-21M-3 3L-19 17"),
          ),
          fin("M-18-18Q-22-36-10-42Q-6-35 0-39Q4-33 14-26Z", "M-12-24L-12-35M-3-27L-2-34"),
          path(body, inked(scales)),
          clipped(path(body, {}), ellipse(12, 27, 34, 15, { fill: CREAM }), plates),
          line("M6-20Q-2 0 6 18", darken(scales, 0.4), 1.4),
          at({ x: 4, y: 12, turn: 16 * sway }, fin("M0 0Q-16 0-19 16Q-4 19 0 0Z", "M-3 3L-13 13")),
          at(
            { x: 24, y: -5 },
            eyes(9, 0xffc83c, motion, true),
            paired(line(`M7 12Q18 ${9 + 2 * sway} 17 20T23 29`, GOLD, 1.6)),
            ellipse(0, 13, 7.5, 5 + 3 * Math.max(0, motion.lunge), inked(lighten(scales, 0.5), 1.2)),
            ellipse(0, 13, 4, 2 + 3 * Math.max(0, motion.lunge), { fill: 0x8f2438 }),
          ),
        ),
      ];
    },
  };
}

/** A snake that lies across a turtle's shell and looks out over it. */
function aboutShell(scales: number, motion: Motion): Markup {
  // Moves the end of the body and the head together. Both take their x from -32 + sway, and a gap
  // would open if one of them changed alone.
  const sway = 2 * wave(motion.phase);
  const belly = lighten(scales, 0.7);
  const body = `M-50-14Q-42-25-22-26T2-44Q4-60-14-60T${-32 + sway}-76`;
  return [
    band(body, scales, 7),
    line(body, darken(scales, 0.3), 1.6, 0.7),
    at({ x: -32 + sway, y: -80, scale: 0.56 }, serpentHead(scales, belly, undefined, motion)),
  ];
}

/** Crystals grow from its shell; or a snake lives about it, as about the dark warrior of the north. */
export function turtle(skin: number, shell: number, spikes: number, snake?: number): Creature {
  const dome = "M-48-18Q-48-60-12-60T24-18Z";
  return {
    height: snake === undefined ? 80 : 96,
    face: [28, -36],
    brow: [30, -53],
    collapses: true,
    draw(motion) {
      const { lunge, phase, stride, fall } = motion;
      // Swing sets which way a step turns the leg. In a fall the sign of x splays the legs apart:
      // at fall 1 and stride 0 the leg at -34 turns 60 and the one at 4 turns -60. A leg at x 0
      // would not splay, its sign being 0.
      const leg = (x: number, swing: number, color: number) =>
        at(
          { x, y: -16, turn: 20 * swing * stride - 60 * Math.sign(x) * fall },
          path("M-8 0L-9 16H11Q11 11 8 10V0Z", inked(color)),
          line("M0 13V16M5 13V16", INK, 1, 0.6),
        );
      // The outer placement turns the spike about (-12, -24), inside the shell. The inner one
      // pushes it out by 32 and scales it about its own foot, so scale changes a crystal's size
      // without moving its root.
      const spike = (turn: number, scale: number) =>
        at(
          { x: -12, y: -24, turn },
          at(
            { y: -32, scale },
            path("M-6 4L-6-11L0-22L6-11L6 4Z", inked(spikes, 1.1)),
            line("M0-18V0", WHITE, 1.2, 0.8),
          ),
        );
      // The dome comes after legs and spikes to cover the tops of the one and the roots of the
      // other. An entry that comes out false draws nothing, and so spikes and snake exclude each
      // other.
      return at(
        { y: 9 * fall },
        at({ x: -44, y: -18, turn: 10 * wave(phase) }, path("M2-5Q-10-4-17-13Q-16 4 2 5Z", inked(skin))),
        [leg(-22, -1, darken(skin, 0.22)), leg(18, 1, darken(skin, 0.22))],
        snake === undefined && [spike(-58, 0.75), spike(-30, 1), spike(-2, 1.15), spike(26, 0.85)],
        [leg(-34, 1, skin), leg(4, -1, skin)],
        path(dome, inked(shell)),
        line("M-22-48H-4L3-37L-4-26H-22L-29-37ZM-29-37H-44M3-37H20M-22-48L-27-56M-4-48L1-57", spikes, 1.6, 0.8),
        band("M-48-19Q-12-11 24-19", CREAM, 5),
        snake !== undefined && aboutShell(snake, motion),
        at(
          { x: 30 + 7 * lunge, y: -36 + wave(phase) + 10 * fall },
          ellipse(0, 0, 21, 18, inked(skin)),
          at(
            { x: 3 },
            eyes(9, 0x3fd0e6, motion, true),
            paired(path("M4-6Q14-15 25-4Q15-8 5-3Z", inked(WHITE, 0.8))),
            path("M-6 14Q0 34 6 14Z", inked(WHITE, 0.9)),
            at({ y: 9 }, maw(motion)),
          ),
        ),
      );
    },
  };
}
