/*
 * Draws the owl back to front: wings, feet, body, belly and speckles, then the head as one group
 * that nods and tilts by itself. Its shades come from the three given colours. It plays only its
 * own small movements here, while the hop, lean and fall of the whole figure are added by
 * `moving`.
 */
import { darken, lighten } from "../../art/color";
import { circle, ellipse, path, times } from "../../art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "../inking";
import { eyes } from "./face";
import type { Creature } from "./motion";

/** A great horned owl. */
export function owl(plumage: number, pale: number, gaze: number): Creature {
  return {
    height: 104,
    face: [3, -66],
    brow: [2, -90],
    draw(motion) {
      const { phase, lunge, stride } = motion;
      const feather = (turn: number, scale: number) =>
        at({ turn, scale }, path("M0 0Q-11 24 0 50Q11 24 0 0Z", inked(darken(plumage, 0.18), 1.1)));
      // Only the forward half of a lunge spreads the wing: without the wave it turns to -62 at
      // lunge 1, but stays at -16 while drawn back.
      const wing = at(
        { x: 25, y: -54, turn: -16 - 6 * wave(phase) - 46 * Math.max(0, lunge) },
        [-34, -20, -6].map((turn, index) => feather(turn, 0.78 + 0.12 * index)),
      );
      const speckles = times(8, (index) => {
        // Two rows of four, the second shifted by 5: index 5 lands at x -1, y -25.
        const [x, y] = [(index % 4) * 11 - 17 + 5 * Math.floor(index / 4), -38 + 13 * Math.floor(index / 4)];
        return line(`M${x} ${y}l4 5l4-5`, darken(plumage, 0.1), 2);
      });
      // `side` also multiplies the stride, so the feet part and close together, 15 from the middle
      // at stride 1 and 7 at -1.
      return [
        paired(wing),
        [-1, 1].map((side) => band(`M${10 * side}-10L${11 * side + 4 * side * stride}-1m-6 0h12`, GOLD, 3)),
        path("M-30-42Q-32-80 0-80T30-42Q28-6 0-6T-30-42Z", inked(plumage)),
        ellipse(2, -27, 21, 19, inked(pale, 1)),
        speckles,
        at(
          { x: 3, y: -66 + wave(phase), turn: 5 * lunge },
          paired(path("M8-18Q20-22 33-38Q36-20 27-6Z", inked(plumage))),
          path("M-31 2Q-33-23 0-23T31 2Q27 21 0 21T-31 2Z", inked(plumage)),
          paired(circle(12, 0, 13.5, inked(pale, 1.1)), circle(12, 0, 9.5, inked(lighten(gaze, 0.35), 0.9))),
          at({ scale: 1.15 }, eyes(10.4, gaze, motion, true)),
          path("M-5 5Q0 2 5 5L0 17Z", inked(GOLD, 1.1)),
        ),
      ];
    },
  };
}
