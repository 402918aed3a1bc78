/*
 * Draws five creatures around the origin, each from mostly fixed SVG paths in which a few numbers
 * follow the phase. Every one starts with aura, a soft glow behind the whole body, and then paints
 * from back to front. Movement comes from wave, except for the crane's sparks, which rise by an
 * age that wraps.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, type Markup, path, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

const aura = (color: number): Markup => circle(0, 0, 52, { fill: halo(color, 0.5) });
/**
 * The glint is a third of the eye's size and sits up and to the right: a size of 2.4 gives it a
 * radius of 0.8.
 */
const eye = (x: number, y: number, size = 2.4): Markup => [
  circle(x, y, size, { fill: INK }),
  circle(x + 0.8, y - 0.8, size / 3, { fill: WHITE }),
];

/** A fish that flies by night on the wings of a bird. */
export const flyingFish: Showpiece = (phase) => {
  const BLUE = 0x5aa8e8;
  const flap = 16 * wave(phase);
  // Both wings use this one shape and the same root, so they beat together. The call before the
  // body gives the darker far wing, and the call after it the lighter near one, held 34 degrees
  // apart by their offsets of -8 and 26.
  const wing = (turn: number, color: number) =>
    at({ x: -4, y: -6, turn }, path("M0 4Q-12-22-34-34Q-30-22-38-20Q-28-14-32-8Q-18 2 0 8Z", inked(color, 1.2)));
  return [
    aura(BLUE),
    wing(flap - 8, darken(BLUE, 0.25)),
    path("M-26 6Q-40-6-46-4Q-42 6-47 18Q-36 18-26 10Z", inked(0xf0a04a, 1.2)),
    path("M-30 8Q-10-16 20-10Q38-6 42 6Q30 22 4 22Q-16 22-30 8Z", inked(BLUE)),
    path("M-8 20Q14 24 38 8Q24 12 8 12Q-6 12-14 15Z", { fill: lighten(BLUE, 0.6) }),
    times(4, (index) =>
      path(`M${index * 8 - 14} 0q5 4 0 9`, { fill: "none", stroke: darken(BLUE, 0.3), strokeWidth: 1.2 }),
    ),
    eye(29, 0),
    wing(flap + 26, lighten(BLUE, 0.3)),
  ];
};

/** A crane of one leg that carries fire. */
export const fireCrane: Showpiece = (phase) => {
  const BLUE = 0x4a7cc8;
  // Turns the wing alone; the leg, body and neck hold still, so the wing's root has to stay over
  // the body at every angle.
  const lift = 10 * wave(phase);
  return [
    aura(0xff8a4a),
    band("M2 18V44M2 44L12 47M2 44L-7 47", 0xd04a3a, 2.6),
    path("M-8 6Q-36 8-44 26Q-28 24-20 28Q-12 22-2 18Z", inked(0xe8583c, 1.2)),
    path("M-16 2Q-10-12 8-12Q24-10 22 6Q18 24 0 22Q-16 18-16 2Z", inked(BLUE)),
    at(
      { x: 2, y: 0, turn: lift },
      path("M8-4Q-8-22-34-22Q-26-14-32-8Q-22-4-24 4Q-6 10 8 4Z", inked(darken(BLUE, 0.2), 1.2)),
    ),
    band("M14-8Q24-22 16-34", lighten(BLUE, 0.65), 6),
    circle(16, -36, 7.5, inked(lighten(BLUE, 0.75))),
    path("M22-38L42-33L22-33Z", inked(WHITE, 1.2)),
    path("M10-42Q8-52 2-54Q14-54 18-44Z", inked(0xe8583c, 1)),
    eye(18, -37, 1.8),
    times(3, (index) => {
      // At phase 0 the middle spark has age 1/3: it is at x -22, y 5.3 with radius 3.3. It shrinks
      // towards nothing as it rises, so its return to y 14 does not show.
      const age = (phase + index / 3) % 1;
      return circle(-30 + index * 8, 14 - 26 * age, 5 * (1 - age), { fill: halo(0xffb04a) });
    }),
  ];
};

/** A white beast that knows all spirits by name. */
export const wiseBeast: Showpiece = (phase) => {
  const PELT = 0xf2f6fb;
  // Moves one point of the tail and nothing else. In the path the number is followed directly by
  // -16, where the minus sign also separates the two coordinates; a positive second number would
  // need a space.
  const sway = 6 * wave(phase);
  return [
    aura(0x9fe0ff),
    path(`M-26 12Q-44 2 ${-40 - sway / 2}-16Q-34-6-28-8Q-34-20-24-24Q-20-8-14 4Z`, inked(0x8fd0e8, 1.2)),
    paired(path("M8 22H20V42H10Z", inked(darken(PELT, 0.12)))),
    path("M-28 16Q-26-4 0-4Q26-4 26 14Q24 32 0 32Q-26 32-28 16Z", inked(PELT)),
    path("M-14-8Q-24-20-16-32Q-4-44 10-40Q28-34 26-18Q22-2 6 0Q-8 0-14-8Z", inked(PELT)),
    path("M-16-10Q-26-16-22-28Q-16-22-12-24Q-14-36-4-42Q-2-34 4-34Q-6-16 2 0Q-8 2-16-10Z", inked(0x8fd0e8, 1.2)),
    band("M6-38Q4-50 12-56M18-37Q22-48 30-50", GOLD, 3),
    eye(16, -22),
    circle(25, -16, 2, { fill: INK }),
    circle(12, -31, 2.4, { fill: 0xe8583c }),
    line("M14-10Q20-8 24-11", INK, 1.3),
  ];
};

/** A red serpent whose opened eye is the day. */
export const torchDragon: Showpiece = (phase) => {
  const RED = 0xd8463c;
  // Shared by the end of the coil, at x 6 + sway, and the head, at x 12 + sway. Both must shift by
  // the same amount, or the head would come away from the neck.
  const sway = 4 * wave(phase);
  const coil = `M-30 40Q-48 20-22 14Q16 10 20 24Q18 38-6 34Q-36 26-24-4Q-16-24 ${6 + sway}-22`;
  return [
    aura(0xffb04a),
    band(coil, RED, 13),
    line(coil, lighten(RED, 0.5), 2.5, 0.8),
    at(
      { x: 12 + sway, y: -24 },
      path("M-14 8Q-18-14 2-16Q22-14 30 2Q26 10 12 10Q0 16-14 8Z", inked(RED)),
      band("M-4-14Q-10-26-20-28M6-15Q6-26-2-32", GOLD, 2.6),
      path("M-12 6Q-24 8-28 18Q-16 16-8 12Z", inked(GOLD, 1)),
      circle(9, -4, 10, { fill: halo(0xffe890, 0.9) }),
      circle(9, -4, 4, inked(0xfff2b0, 0.8)),
      circle(25, 0, 1.4, { fill: INK }),
      line("M16 10Q28 20 38 14", GOLD, 1.4),
    ),
  ];
};

/** A sack of yellow fire without a face, on six legs and four wings. It loves to dance. */
export const dancingSack: Showpiece = (phase) => {
  const YELLOW = 0xf2b53c;
  // Serves as a distance for the feet and as an angle for the sack. Odd and even legs step in
  // opposite directions from fixed hips: with a hop of 3 the first foot goes from x -18 to -21 and
  // the second from -11 to -8.
  const hop = 3 * wave(phase);
  const wing = (turn: number) =>
    at(
      { x: 20, y: -8, turn: turn + 12 * wave(phase) },
      path("M0 4Q8-16 28-20Q24-12 29-7Q20-3 22 3Q12 8 0 8Z", inked(WHITE, 1.2)),
    );
  return [
    aura(YELLOW),
    paired(wing(-34), wing(14)),
    [-18, -11, -4, 4, 11, 18].map((x, index) =>
      band(`M${x} 22L${x + (index % 2 ? hop : -hop)} 42`, darken(YELLOW, 0.35), 5),
    ),
    at(
      { turn: hop },
      path("M-28 6Q-30-28 0-30Q30-28 28 6Q26 30 0 30Q-26 30-28 6Z", inked(YELLOW)),
      path("M-18-14Q-10-24 4-23", {
        fill: "none",
        stroke: WHITE,
        strokeWidth: 4,
        strokeLinecap: "round",
        opacity: 0.6,
      }),
      line("M-16 8Q0 16 16 8M-12 16Q0 22 12 16", 0xe06a2c, 2.4, 0.8),
      circle(0, -32, 6, inked(0xe8583c, 1.2)),
    ),
  ];
};
