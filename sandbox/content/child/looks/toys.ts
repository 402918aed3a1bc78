/*
 * Draws the toys that serve as weapons and the wings, each as a function from a phase to a
 * picture. Toys put their grip at the origin, and wings their root, so whoever uses them can place
 * them on a hand or a back without knowing their shape. The phase moves only details such as
 * beads, glows and flames in the toys, while wings turn as a whole.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, type Markup, path, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "@sandbox/content/world/inking";

/** Draws a toy upright, with its grip at the origin and its top some 45 above it. */
export type Toy = (phase: number) => Markup;

export const rattle: Toy = (phase) => {
  // The side shifts the phase by an eighth either way, so the two beads lag a quarter apart and do
  // not rise together.
  const bead = (side: number) => {
    const lift = 8 * wave(phase + side / 8);
    return [
      line(`M${side * 11}-34L${side * 22} ${-30 - lift}`, 0xd04a3a, 1.4),
      circle(side * 23, -30 - lift, 3, inked(GOLD, 1)),
    ];
  };
  // The drum comes after the beads because their strings start at 11 from the middle, inside its
  // radius of 12.5, and it hides those ends.
  return [
    band("M0 10V-26", 0xa8643a, 4),
    bead(-1),
    bead(1),
    circle(0, -34, 12.5, inked(0xe2483c)),
    circle(0, -34, 8.6, inked(0xfff0d2, 1)),
    path("M0-40Q5-34 0-29Q-5-34 0-40Z", { fill: 0xe2483c }),
  ];
};

export const peachSword: Toy = (phase) => [
  ellipse(0, -26, 12, 28, { fill: halo(0xff9fb8, 0.5 + 0.2 * wave(phase)) }),
  path("M-4.5-4V-42L0-52L4.5-42V-4Z", inked(0xd89a62)),
  line("M0-6V-44", lighten(0xd89a62, 0.5), 1.6),
  path("M-12-6Q0 0 12-6L10-1Q0 5-10-1Z", inked(0x8a5232, 1.2)),
  band("M0 1V11", 0x8a5232, 4),
  [-16, -30].map((y, index) =>
    at({ x: index ? 5 : -5, y }, circle(0, 0, 4, inked(0xffa8c0, 0.9)), circle(0, 0, 1.4, { fill: GOLD })),
  ),
];

export const lotusLamp: Toy = (phase) => {
  const petal = (turn: number) => at({ y: -26, turn }, path("M0 0Q-9-10 0-22Q9-10 0 0Z", inked(0xff9fc4, 1.1)));
  // The outer petals come first and the upright one last, so they overlap towards the middle; the
  // green heart then covers their roots.
  return [
    circle(0, -36, 26 + 2 * wave(phase), { fill: halo(0xffe08a, 0.85) }),
    band("M0 12V-24", 0x4f9a6a, 3.6),
    [-75, 75, -45, 45, 0].map(petal),
    ellipse(0, -26, 9, 4, inked(0x58b878, 1)),
    path(`M0-33Q${5 + wave(phase)} -40 0-47Q-5-40 0-33Z`, { fill: 0xfff2b0 }),
  ];
};

/**
 * Worked out once, as it does not depend on the phase.
 */
const SCROLLWORK = lighten(0x58c8a0, 0.65);

/** A cloud of two scrolls on a bent handle. */
export const wishSceptre: Toy = (phase) => [
  circle(2, -38, 24, { fill: halo(0x9ff0d0, 0.6 + 0.15 * wave(phase)) }),
  band("M0 12Q-7-8 1-24", 0x58c8a0, 5),
  path("M-15-31Q-19-44-7-45Q-4-53 4-51Q12-53 14-45Q24-42 18-31Q10-23 1-24Q-9-23-15-31Z", inked(0x58c8a0)),
  line("M1-27V-35Q-1-42-7-41Q-13-38-9-33Q-5-32-6-36M1-35Q3-42 9-41Q15-38 11-33Q7-32 8-36", SCROLLWORK, 2),
  ellipse(1, -23, 5, 2.6, inked(GOLD, 0.8)),
  line(`M0 12Q${6 + 2 * wave(phase)} 18 2 26`, 0xe2483c, 2.6),
];

/** Wings as a child wears them, with their root at the origin. */
export type Pinions = (phase: number) => Markup;

/**
 * Takes a single wing, and paired supplies the other. The drawing is made once and only its turn
 * changes with the phase. The shift of 4 keeps the roots a little apart.
 */
const flapping =
  (wing: Markup, reach = 9): Pinions =>
  (phase) =>
    paired(at({ x: 4, turn: reach * wave(phase) }, wing));

export const petalWings = flapping([
  path("M0 2Q26-2 36 14Q38 26 26 25Q10 20 0 2Z", inked(0xffc4d8, 1.1)),
  path("M0 0Q14-38 50-40Q60-30 48-16Q28 2 0 0Z", inked(0xff9fc0, 1.1)),
  line("M3-2L42-32M3-1L46-20M3 4L28 20", WHITE, 1, 0.7),
]);

/**
 * Three puffs climb outwards, from x 20 at radius 13 to x 46 at radius 11, each lighter than the
 * one before.
 */
export const cloudWings = flapping([
  times(3, (index) =>
    circle(20 + 13 * index, -10 - 9 * index, 13 - index, inked(lighten(0x8fd0f0, 0.35 + 0.12 * index), 1.1)),
  ),
  circle(14, 4, 10, inked(0xd8f2ff, 1.1)),
  line("M14-12Q22-20 30-14M30-24Q38-32 45-25", 0x6fb4dc, 1.6, 0.8),
]);

/**
 * Four leaves fan out 28 degrees apart, in two alternating colors.
 */
export const mapleWings = flapping([
  [48, 20, -8, -36].map((turn, index) =>
    at(
      { turn },
      path("M0 0Q14-9 26-5L30-11L33-4L44-3L35 2L32 8L26 4Q12 6 0 0Z", inked(index % 2 ? 0xf08a3c : 0xe2583c, 1.1)),
    ),
  ),
]);

/**
 * Five feathers run from a turn of 44 to -52, growing from 0.8 to 1.16 in scale and getting
 * slightly darker. The 12 makes these wings beat wider than the default 9.
 */
export const phoenixWings = flapping(
  times(5, (index) =>
    at(
      { turn: 44 - 24 * index, scale: 0.8 + 0.09 * index },
      path("M0 0Q22-12 44-6Q56-4 60-10Q60 4 46 6Q22 8 0 0Z", inked(darken(0xffc24a, 0.05 * index), 1.1)),
      circle(46, 0, 3.6, inked(0xe2483c, 0.8)),
    ),
  ),
  12,
);
