/*
 * Draws the things a doll rides, heading right, at a given phase of their movement. Each shape
 * pairs a seat height with a draw function, and seatOf and bareMount look these up by name.
 * mountAt adds fading motes behind the drawing. Movement comes from the phase alone, with no state
 * kept between frames, so a frame can be drawn by itself and in any order.
 */
import { darken, lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, wave } from "../inking";
import { armament } from "./weapon";

/**
 * The seat is a height above the ground line, so it is positive while the same spot in the drawing
 * has a negative y. Change the two together, or the rider will float or sink.
 */
type MountShape = { seat: number; draw(color: number, accent: number, phase: number): Markup };

/**
 * Each is x, y and radius, listed from back to front: the big middle puff comes last and overlaps
 * its neighbours.
 */
const PUFFS = [
  [-34, -20, 11],
  [34, -21, 12],
  [-18, -24, 14],
  [16, -25, 14],
  [-20, -14, 11],
  [22, -14, 11],
  [0, -16, 15],
] as const;

/** The dark feathers of a crane. */
const PINION = 0x3a3f58;

/** Cultivators stand on what carries them, so a mount needs no pose of its own: only the height of its back. */
const SHAPES = {
  cloud: {
    seat: 30,
    draw(color, accent, phase) {
      const tail = path(`M-30-28Q-52-30-72 ${-30 + 4 * wave(phase)}Q-56-10-28-11Z`, inked(color, 1.2));
      // The third of a cycle between one puff and the next keeps the cloud from swelling as a
      // single lump.
      const puffs = PUFFS.map(([x, y, radius], index) =>
        circle(x, y, radius + 0.9 * wave(phase + index / 3), inked(color, 1.2)),
      );
      // Only the first move is absolute; the rest of the path is relative, so a curl keeps its
      // form wherever it is put.
      const curl = (x: number, y: number) => line(`M${x} ${y}q-1-4 3-4t4 5t-7 5t-8-7`, accent, 1.6);
      return [tail, puffs, curl(-2, -15), curl(32, -22), curl(-26, -19)];
    },
  },
  sword: {
    seat: 24,
    // The phase is not used, so the sword is the same in each frame and only the motes of mountAt
    // move. The mount's color and accent become the blade's steel and light.
    draw: (steel, light) =>
      at(
        { x: -48, y: -21, turn: 90, scale: 1.8, scaleX: 1.3 },
        armament({ blade: "greatsword", steel, light, radiant: true }),
      ),
  },
  gourd: {
    seat: 50,
    // The two waves in the ribbon are a quarter cycle apart, so its loose end swings round instead
    // of going back and forth along a line.
    draw: (color, accent, phase) => [
      path("M48-36L63-39V-25L48-27Z", inked(darken(color, 0.4))),
      ellipse(34, -31, 19, 16, inked(color)),
      ellipse(-8, -30, 33, 23, inked(color)),
      line("M-32-36Q-26-47-12-48M28-41Q34-44 41-41", lighten(color, 0.7), 2.6, 0.8),
      band(`M21-43Q26-30 21-18M22-20Q12-8 ${-4 + 3 * wave(phase)} ${-6 + 2 * wave(phase + 0.25)}`, accent, 3),
      at({ x: -10, y: -27, turn: 45 }, path("M-8-8H8V8H-8Z", inked(accent, 1)), circle(0, 0, 4, inked(GOLD, 0.8))),
    ],
  },
  phoenix: {
    seat: 36,
    draw(color, accent, phase) {
      const beat = wave(phase);
      const plume = (index: number) => {
        // The plumes rest at -44, -30 and -16, each a quarter cycle from the next. The curve's
        // control points are 12 above and below this value, so a plume keeps its width as it
        // sways.
        const tip = -44 + 14 * index + 4 * wave(phase + index / 4);
        return [
          path(`M-24-27Q-52 ${tip - 12}-84 ${tip}Q-56 ${tip + 12}-24-19Z`, inked(index === 1 ? accent : color, 1.2)),
          circle(-68, tip, 2.6, { fill: lighten(accent, 0.6) }),
        ];
      };
      const wing = "M16 0Q4-7-34-3Q-26 2-30 6Q-20 7-21 12Q-11 11-9 16Q10 14 16 0Z";
      // The tail plumes come first, so the body covers their roots, and the wing comes last, to
      // beat in front of the body.
      return [
        times(3, plume),
        path("M-32-25Q-12-41 20-35Q32-36 33-48Q36-59 46-56Q54-52 50-44Q46-16 14-12Q-16-10-32-25Z", inked(color)),
        path("M50-53L63-47L50-44Z", inked(GOLD, 1)),
        band(`M42-56Q38-66 ${29 + beat} -64M45-57Q46-66 ${39 + beat} -70`, accent, 2),
        circle(45, -50, 1.8, { fill: INK }),
        at({ x: 2, y: -26, turn: 9 * beat - 4 }, path(wing, inked(accent, 1.2))),
      ];
    },
  },
  /** Its neck stretched out, its legs trailing. */
  crane: {
    seat: 35,
    draw(color, accent, phase) {
      const beat = wave(phase);
      // Six quills fan out from one joint: at rest, index 0 is turned by 62 at scale 1.08 and
      // index 5 by 127 at 0.63. The first three are dark, the others in the bird's own colour.
      const quill = (index: number) =>
        at(
          { turn: 62 + 13 * index + 7 * beat, scale: 1.08 - 0.09 * index },
          path("M-5 0Q-9 26 0 46Q8 26 5 0Z", inked(index < 3 ? PINION : color, 1.1)),
        );
      // The end of the neck and the head both add the same beat to their y. Change one without the
      // other and the head comes loose.
      return [
        band(`M-26-20Q-50-18-78 ${-15 + 2 * beat}l-9-3M-24-17Q-50-12-74 ${-9 + 2 * beat}l-9 0`, PINION, 2),
        path("M-22-33Q-48-38-64-28Q-54-25-58-20Q-40-15-22-17Z", inked(PINION, 1.2)),
        band(`M20-27Q36-20 42-34T60 ${-47 + beat}`, color, 7),
        path("M-36-24Q-18-38 10-36Q28-34 32-27Q22-11-4-11Q-26-12-36-24Z", inked(color)),
        at({ x: 12, y: -28 }, times(6, quill), path("M10-3Q2-9-20-4Q-22 4-12 9Q6 10 10-3Z", inked(color, 1.2))),
        at(
          { x: 61, y: -48 + beat },
          path("M6-3L29 3L5 4Z", inked(GOLD, 1)),
          ellipse(0, 0, 8.5, 7.5, inked(color, 1.2)),
          path("M-6-5Q0-11 7-4Q1-5-6-5Z", inked(accent, 0.9)),
          circle(3, 0, 1.7, { fill: INK }),
        ),
      ];
    },
  },
  /** It swims through the air. */
  dragon: {
    seat: 29,
    draw(color, accent, phase) {
      const beat = 3 * wave(phase);
      // Shared by the start of the back, the close of the belly and the tail fin, which keeps the
      // tail in one piece as it moves.
      const tip = -42 - beat;
      // Left open, because the body's path continues it along the belly. It passes through y -32
      // at x 0, which the overall scale of 0.9 brings to 28.8 above the ground, hence a seat of
      // 29.
      const back = `M-88 ${tip}Q-74-20-50-26Q-24-36 0-32Q20-27 34-29Q46-31 47-46`;
      const claw = (x: number, reach: number) =>
        band(`M${x}-16q-7 7 ${reach} 12m-5-1l5 1l1-5`, darken(color, 0.12), 3.4);
      const fin = (x: number, y: number, turn: number) =>
        at({ x, y, turn }, path("M-7 2Q-9-8-15-12Q0-12 6 2Z", inked(accent, 1)));
      // Fins and claws are drawn before the body, which hides where they join it; the head goes on
      // last, over the neck.
      return at(
        { x: 4, scale: 0.9 },
        at({ x: -86, y: tip + 2, turn: 6 }, path("M4 3Q-16 4-20-14Q-10-10-8-16Q2-12 6-2Z", inked(accent, 1.1))),
        [fin(-62, -23, 12), fin(-40, -28, -14), fin(24, -28, 6), fin(40, -30, -20)],
        [claw(-34, 3), claw(26, 5)],
        path(`${back}L65-38Q62-12 36-13Q18-12 2-15Q-22-20-46-9Q-74-4-88 ${tip}Z`, inked(color)),
        line("M-70-17Q-58-9-46-13Q-22-24 2-18.5Q18-15.5 36-16.5Q57-17 60-36", lighten(accent, 0.35), 3.6),
        at(
          { x: 56, y: -45 + beat / 3, scale: 1.15 },
          path("M-2 10Q-16 17-26 9Q-20 7-27-1Q-18 0-22-9Q-12-5-10-13Q-2-8 2-2Z", inked(accent, 1.1)),
          band("M-2-8Q-8-16-18-16M-9-14L-12-20", GOLD, 2.2),
          path("M-9-4Q-6-12 6-10Q12-5 22-6Q29-4 27 3Q18 9 4 9Q-8 8-9-4Z", inked(color, 1.3)),
          line("M25 3Q14 5 8 2", INK, 1.2),
          circle(4, -4, 2.6, { fill: WHITE }),
          circle(4.8, -3.8, 1.5, { fill: INK }),
          line(`M24-4Q34-8 ${33 + beat} 4`, accent, 1.6),
        ),
      );
    },
  },
} satisfies Record<string, MountShape>;

export interface Mount {
  shape: keyof typeof SHAPES;
  color: number;
  accent: number;
}

export function seatOf({ shape }: Mount): number {
  return SHAPES[shape].seat;
}

/** A mount heading right. */
export function bareMount({ shape, color, accent }: Mount, phase: number): Markup {
  return SHAPES[shape].draw(color, accent, phase);
}

/** A mount heading right, with motes of light streaming behind it. */
export function mountAt(mount: Mount, phase: number): Markup {
  const motes = times(4, (index) => {
    // The remainder sends a mote back to the start once its age reaches 1. At phase 0.5 the mote
    // with index 3 has age 0.25.
    const age = (phase + index / 4) % 1;
    // With age a mote drifts from x -44 towards -84 and shrinks from 7 to nothing, so its jump
    // back to the start is not seen. The remainder by 26 scatters the heights: -10, -19, -28 and
    // -11.
    return circle(-44 - 40 * age, -10 - ((index * 9) % 26), 7 * (1 - age), { fill: halo(lighten(mount.accent, 0.5)) });
  });
  return [motes, bareMount(mount, phase)];
}
