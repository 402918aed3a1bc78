/*
 * Draws a round spirit whose kind is settled by what grows on its head. `sprite` looks the crest
 * up in a table of drawing functions and calls it anew for each pose with the current sway. The
 * body is the same for all, but the choice of crest also decides about feet, mouth, eyes, height
 * and whether the crest lies behind the body or in front.
 */
import { lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, ellipse, type Markup, path } from "../../art/svg";
import { at, band, inked, line, wave } from "../inking";
import { blush, eyes, maw, mouth } from "./face";
import type { Creature } from "./motion";

/** What grows on a sprite's head, given how far it sways. */
const CRESTS = {
  leaves: (color, sway) => {
    const leaf = (turn: number, scale: number) =>
      at({ y: -9, turn, scale }, path("M0 0Q8-12 26-4Q14 8 0 0Z", inked(color)), line("M3-1L19-3", WHITE, 1, 0.5));
    return at({ y: -48, turn: 8 * sway }, band("M0 2V-9", color, 2.6), leaf(-25, 1), leaf(-150, 0.85));
  },
  cap: (color, sway) =>
    at(
      { y: -40, turn: 3 * sway - 6 },
      path("M-39 0Q-36-35 0-36T39 0Q38 6 28 4Q0-3-28 4Q-38 6-39 0Z", inked(color)),
      [ellipse(-19, -14, 7, 6, { fill: WHITE }), ellipse(6, -25, 8, 5, { fill: WHITE })],
      [ellipse(24, -10, 5, 5, { fill: WHITE }), circle(2, -9, 3, { fill: WHITE })],
    ),
  // The ears swing by 5 and 7 degrees, so they do not move as one piece. Their outer path is left
  // open, which keeps a line from being drawn across the base.
  ears: (color, sway) => {
    const ear = (x: number, turn: number) =>
      at(
        { x, y: -44, turn },
        path("M-6 2Q-14-26 0-42Q14-26 6 2", inked(lighten(color, 0.92))),
        path("M0-3Q-7-22 0-33Q7-22 0-3Z", { fill: lighten(color, 0.3) }),
      );
    return [ear(-10, -16 + 5 * sway), ear(11, 12 + 7 * sway)];
  },
  bolt: (color, sway) => [
    at({ y: -47, turn: 9 * sway }, path("M-3 2L-8-14H-1L-5-32L12-10H4L6 2Z", inked(color))),
    at({ x: -24, y: -22, turn: 14 * sway }, path("M3-4Q-10-18-22-14L-16-8L-21-3L-13 0L-15 6Q-3 9 3-4Z", inked(color))),
    path("M0-21Q6-26 12-21L6-14Z", inked(0xf78d26, 1.1)),
  ],
  lotus: (color, sway) => {
    const petal = (turn: number) =>
      at({ turn }, path("M0 0Q-13-14 0-29Q13-14 0 0Z", inked(lighten(color, 0.45 - Math.abs(turn) / 160))));
    // The outer petals come first and the upright one last, on top. It is also the palest: the
    // lightening is 0.45 at turn 0, about 0.24 at 34 and 0.03 at 68.
    return at({ y: -46, turn: 5 * sway }, ellipse(0, 1, 27, 6, inked(0x3fa86f)), [-68, 68, -34, 34, 0].map(petal));
  },
  flame: (color, sway) => {
    // Shifts only the tips, the middle one against the outer two, while the base stays put.
    const tip = 5 * sway;
    const tongues = `M-24 8Q-34-10 ${-26 - tip} -26Q-18-18-14-18Q-16-34 ${tip - 6} -46Q0-30 10-24Q16-26 ${18 - tip} -34Q34-12 24 8Z`;
    const core = at({ scale: 0.62 }, path(tongues, { fill: lighten(color, 0.65) }));
    return at({ y: -36 }, circle(0, 0, 46, { fill: halo(color, 0.6) }), path(tongues, inked(color)), core);
  },
} satisfies Record<string, (color: number, sway: number) => Markup>;

/** A round little spirit. One with a flame floats, and has no feet. */
export function sprite(color: number, crest: keyof typeof CRESTS, crestColor: number): Creature {
  // A flame surrounds the body and so has to be drawn before it; other crests sit on the head and
  // come after. Height, face and brow move up to match the floating body.
  const floats = crest === "flame";
  const bite = crest === "ears" ? mouth : maw;
  return {
    height: floats ? 90 : 78,
    face: [4, floats ? -42 : -34],
    brow: [1, floats ? -60 : -49],
    draw(motion) {
      const sway = wave(motion.phase);
      const top = CRESTS[crest](crestColor, sway);
      // `side` multiplies the stride too, so the feet spread to 17 from the middle at stride 1 and
      // close to 7 at -1.
      const feet = [-1, 1].map((side) => ellipse(side * (12 + 5 * motion.stride), -3, 8, 4.5, inked(color)));
      const hand = (x: number, turn: number) => at({ x, y: -20, turn }, ellipse(0, 3, 4.5, 7, inked(color)));
      // The flame kind hovers between 8 and 12 above the ground as it sways.
      return at(
        { y: floats ? -10 - 2 * sway : 0 },
        floats && top,
        !floats && feet,
        hand(27, -50 - 50 * motion.lunge),
        path("M-28-20Q-28-49 0-50T28-20Q28-2 0-2T-28-20Z", inked(color)),
        ellipse(4, -11, 16, 7, { fill: WHITE, opacity: 0.35 }),
        line("M-20-32Q-17-41-9-44", WHITE, 3, 0.6),
        hand(-25, 30 + 10 * sway),
        at({ x: 6, y: -27 }, eyes(10, crestColor, motion, floats), at({ y: 8 }, blush(16), bite(motion))),
        !floats && top,
      );
    },
  };
}
