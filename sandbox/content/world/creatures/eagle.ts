/*
 * Draws an eagle facing its prey, from tail and wings at the back to the head in front. Phase
 * beats the wings and bobs the head, lunge throws both forward, and stride spreads the feet.
 */
import { darken, lighten } from "../../art/color";
import { type Markup, path, times } from "../../art/svg";
import { at, GOLD, inked, line, paired, wave } from "../inking";
import { eyes } from "./face";
import type { Creature } from "./motion";

const QUILL = "M0 2Q-9-28-5-52Q0-62 5-52Q9-28 0 2Z";

/** It stoops on its prey: a hooked beak, talons, and wings as broad as it is high. */
export function eagle(plumage: number, pale: number, gaze: number): Creature {
  const dark = darken(plumage, 0.35);
  return {
    height: 104,
    face: [6, -74],
    brow: [4, -88],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      // Six quills alternate between the two tones as they fan from 118 to 43 degrees. The covert
      // comes after them to hide where they meet.
      const wing = at(
        { x: 9, y: -50, turn: 7 * wave(phase) + 16 * lunge - 6, scale: 0.84 },
        times(6, (index) =>
          at(
            { turn: 118 - 15 * index, scale: 0.78 + 0.07 * index },
            path(QUILL, inked(index % 2 ? plumage : dark, 1.1)),
          ),
        ),
        path("M-6 6Q-4-14 16-26Q30-34 40-30Q36-14 24-2Q10 12-6 6Z", inked(plumage)),
        line("M8-4Q18-8 24-18M14 2Q24-2 31-14", dark, 1.3, 0.7),
      );
      // `side` is -1 or 1 and mirrors the position only. At stride 1 a foot stands 12 units off
      // centre instead of 8.
      const foot = (side: number): Markup =>
        at(
          { x: 8 * side + 4 * side * stride, y: -15 },
          path("M-7-8Q-8 6 0 9Q8 6 7-8Z", inked(plumage, 1.2)),
          path("M-3 7L-8 15L-3 13L0 16L3 13L8 15L3 7Z", inked(GOLD, 1)),
        );
      // Tail quills turn by about 180 to hang down, the middle one last and on top. The breast
      // rows narrow from 20 to 16 to 12 units and stay centred. In their template the hyphen is
      // the minus sign of y, so 42 - row * 8 must stay positive if rows are added.
      return [
        [-24, 24, 0].map((turn) => at({ y: -26, turn: 180 + turn, scale: 0.5 }, path(QUILL, inked(dark, 1.4)))),
        paired(wing),
        [foot(-1), foot(1)],
        path("M-17-48Q-20-18 0-14Q20-18 17-48Q0-62-17-48Z", inked(plumage)),
        times(3, (row) =>
          line(`M${row * 2 - 10}-${42 - row * 8}q5 6 ${10 - row * 2} 0q5 6 ${10 - row * 2} 0`, pale, 1.4, 0.8),
        ),
        at(
          { x: 4 + 10 * lunge, y: -72 + wave(phase) + 6 * Math.max(0, lunge), turn: 12 * lunge },
          path("M-10-10L-27-15L-19-7L-29-2L-19 2L-25 10L-8 10Z", inked(pale, 1.2)),
          path("M-17 1Q-17-17 0-18T18-2Q20 12 8 18Q0 24-8 18Q-18 12-17 1Z", inked(lighten(plumage, 0.14))),
          path("M-13-8Q-10-16 0-16T15-8Q8-12 2-7Q-4-12-13-8Z", { fill: pale }),
          at({ x: 3, y: -2, scale: 0.95 }, eyes(9, gaze, motion, true)),
          path(`M-4 4Q4-1 12 4Q16 10 ${11 + 2 * lunge} 20Q8 12 0 12Q-4 9-4 4Z`, inked(GOLD, 1.2)),
          line("M0 8Q6 6 11 9", darken(GOLD, 0.5), 1),
        ),
      ];
    },
  };
}
