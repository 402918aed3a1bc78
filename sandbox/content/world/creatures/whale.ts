/*
 * Draws a whale anew from each moment of motion, keeping no state of its own. The tail, jet, body,
 * mouth, eyes and flipper share one group that bobs with the phase and tilts with lunge and fall.
 * The swell is painted after that group and outside it, so it stays level and hides the whale's
 * underside.
 */
import { darken, lighten, WHITE } from "../../art/color";
import { circle, clipped, ellipse, type Markup, path, times } from "../../art/svg";
import { at, INK, inked, line, wave } from "../inking";
import { eyes } from "./face";
import type { Creature } from "./motion";

const WATER = 0x7fd8ff;
/**
 * Used three times: as the filled body, as the clip for belly and shine, and as a bare outline.
 * The outline is painted again because the clipped pieces cover the inner half of the first
 * stroke.
 */
const BODY = "M-58-25Q-44-10-27-15Q-9-37 22-35Q57-31 58-3Q58 21 34 27Q-8 34-31 14Q-51 4-58-25Z";

/** Rises out of the deep on a wave, blowing. Its back is strewn with lights. */
export function whale(skin: number, lights: number): Creature {
  const belly = lighten(skin, 0.72);
  return {
    height: 104,
    face: [4, -53],
    portraitScale: 0.82,
    brow: [20, -84],
    collapses: true,
    // Takes just three fields of the motion. The eyes want a whole one, so stride, squash and hop
    // are filled in as 0 further down.
    draw({ phase, lunge, fall }) {
      const sway = wave(phase);
      // At 0 the open mouth is left out and the lip line alone remains. At lunge 1 it is 7, which
      // lowers the jaw's corner from y 12 to 19.
      const gape = 7 * Math.max(0, lunge);
      // Side is 1 or -1 and mirrors every x. The minus before the height stands in the text
      // itself, so 22 + 2 * sway must stay positive, or two minus signs would spoil the path.
      const jet = (side: number): Markup =>
        path(
          `M0 0Q${2 * side}-18 ${14 * side}-${22 + 2 * sway}Q${26 * side}-22 ${23 * side}-11Q${17 * side}-16 ${12 * side}-12Q${6 * side}-9 0 0Z`,
          inked(WATER, 1.1),
        );
      const swell = "M-56 0Q-66-15-48-18Q-50-8-39-9Q-38-24-21-20Q-8-30 8-20Q24-27 31-12Q44-9 44-18Q61-13 54 0Z";
      return [
        at(
          { y: -50 + 2.5 * sway + 12 * fall, turn: -7 + 12 * lunge + 12 * fall },
          at(
            { x: -55, y: -22, turn: -24 + 12 * sway },
            path("M0 8Q-14 4-27-8Q-31-17-27-25Q-14-21-4-8Q2-23 15-29Q21-20 17-9Q11 3 0 8Z", inked(skin)),
            line("M-6-3Q-14-12-22-18M4-6Q7-16 13-22", lighten(skin, 0.35), 1.2, 0.7),
          ),
          fall === 0 && at({ x: -2, y: -30 }, jet(-1), jet(1), circle(0, -30 - 3 * sway, 3.4, inked(WATER, 0.9))),
          path(BODY, inked(skin)),
          clipped(
            path(BODY, {}),
            path("M66 2Q36 12 2 4Q-22 1-46-6L-30 44H66Z", { fill: belly }),
            times(5, (index) =>
              line(
                `M${54 - 4 * index} ${11 + 4 * index}Q${22 - 3 * index} ${19 + 4 * index} ${-8 - 3 * index} ${9 + 4 * index}`,
                darken(belly, 0.28),
                1.3,
                0.8,
              ),
            ),
            ellipse(20, -31, 26, 6, { fill: WHITE, opacity: 0.22 }),
          ),
          path(BODY, { ...inked(skin), fill: "none" }),
          [
            [-29, -5, 1.8],
            [-16, -16, 2.6],
            [-4, -9, 1.7],
            [-2, -24, 2],
            [8, -15, 1.5],
            [-38, -9, 1.4],
          ].map(([x = 0, y = 0, r = 0]) => [
            circle(x, y, r * 2.2, { fill: lights, opacity: 0.3 }),
            circle(x, y, r, { fill: lights }),
          ]),
          gape > 0 && path(`M57 3Q40 13 16 6Q32 ${14 + 2 * gape} 54 ${12 + gape}Z`, { ...inked(0x8f2438, 1.2) }),
          line("M57 3Q38 14 12 5Q7 2 6-3", INK, 1.7),
          at({ x: 31, y: -9 }, eyes(11, lights, { phase, lunge, fall, stride: 0, squash: 0, hop: 0 }, true)),
          at(
            { x: -2, y: 14, turn: 14 * sway },
            path("M-6-5Q-20 8-31 25Q-13 27 4 12Q10 4 8-4Z", inked(darken(skin, 0.12))),
            line("M-2 2Q-12 12-21 20", lighten(skin, 0.35), 1.2, 0.7),
          ),
        ),
        path(swell, inked(WATER, 1.2)),
        line("M-38-5q7-8 14 0M-10-7q8-10 16 0M22-4q7-7 14 0", WHITE, 2),
      ];
    },
  };
}
