/*
 * Draws a crane whose head position is worked out first, so that neck, beak and eyes follow it
 * together. Lunge moves the head both ways, while `reach` counts only the forward part.
 */
import { darken } from "../../art/color";
import { circle, ellipse, path, times } from "../../art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "../inking";
import { eyes } from "./face";
import type { Creature } from "./motion";

const QUILL = "M0 2Q-8-26 0-50Q8-26 0 2Z";

/** It stands high on its legs: a long dark neck, a flat red cap and a beak like a needle. */
export function crane(plumage: number, dark: number, cap: number): Creature {
  return {
    height: 128,
    face: [16, -110],
    brow: [14, -121],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const reach = Math.max(0, lunge);
      // At lunge 1, without wave, the head goes from (15, -108) to (29, -94). Drawing back to -1
      // moves it to (1, -108) without lifting it.
      const [headX, headY] = [15 + 14 * lunge, -108 + wave(phase) + 14 * reach];
      // The quills fan from 116 down to 41 degrees and grow from 0.72 to 1.07. The first three are
      // dark.
      const wing = at(
        { x: 8, y: -56, turn: 7 * wave(phase) + 20 * lunge },
        times(6, (index) =>
          at(
            { turn: 116 - 15 * index, scale: 0.72 + 0.07 * index },
            path(QUILL, inked(index < 3 ? dark : plumage, 1.1)),
          ),
        ),
      );
      // Legs come first, so the body hides the hips. Stride moves only the feet, from 7 to 13
      // units off centre. The neck ends just inside the head, which covers the joint. The beak's
      // tips lie 3 apart at rest and 9 at full reach.
      return [
        [-1, 1].map((side) => [
          band(`M${5 * side} -36L${7 * side - 3} -18L${7 * side + 6 * side * stride} -1h8`, dark, 2.2),
          circle(7 * side - 3, -18, 1.8, { fill: dark }),
        ]),
        [-30, -12, 6].map((turn) =>
          at({ x: -13, y: -44, turn: turn + 3 * wave(phase) }, path("M0 0Q-20-8-38 12Q-16 14 0 0Z", inked(dark, 1.1))),
        ),
        paired(wing),
        path("M-22-46Q-20-64 2-62Q20-60 18-46Q14-30-2-30Q-18-32-22-46Z", inked(plumage)),
        line("M-8-48q4 5 8 0q4 5 8 0M-4-41q4 5 8 0", darken(plumage, 0.25), 1.2, 0.7),
        band(`M10-54Q24-72 ${6 + 8 * lunge} -84T${headX - 3} ${headY + 2}`, dark, 8),
        at(
          { x: headX, y: headY, turn: 14 * lunge },
          path(`M8 0L40 ${5 - 2 * reach}L8 6Z`, inked(GOLD, 1.1)),
          path(`M7 4L36 ${8 + 4 * reach}L5 9Z`, inked(darken(GOLD, 0.18), 1)),
          ellipse(0, 0, 14, 12.5, inked(plumage)),
          path("M-11-7Q-4-16 6-13Q12-11 12-5Q0-9-11-7Z", inked(cap, 1)),
          at({ x: 3, y: 0, scale: 0.78 }, eyes(7.5, cap, motion)),
        ),
      ];
    },
  };
}
