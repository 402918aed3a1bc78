/*
 * Builds the creature that stands for a war tower, in a camp's colour and with two or three
 * storeys. The storey count fixes the measures once, and draw then turns phase, lunge and fall
 * into a pose, with the ground at y 0 and negative y upwards.
 */
import { darken, lighten, WHITE } from "../../../art/color";
import { halo, horizontal } from "../../../art/gradients";
import { circle, ellipse, path, rect, times } from "../../../art/svg";
import type { Creature } from "../../../world/creatures/motion";
import { at, GOLD, inked, line, wave } from "../../../world/inking";

const JADE = 0xdfe8ee;

/** A watchtower of a camp, with a spirit flame on top that flares as it strikes. A main tower has one storey more. */
export function tower(color: number, isMain = false): Creature {
  const storeys = isMain ? 3 : 2;
  // Two storeys give -88 and three -118, which is 6 above the ridge of the highest roof. The
  // flame's base, the brow and the height are derived from it; the extra 36 in the height has room
  // for the resting flame's halo, which reaches 34 above this.
  const top = -28 - 30 * storeys;
  const height = -top + 36;
  const roof = (half: number) =>
    path(
      `M${-half} 0Q${-half * 0.7} -6 ${-half * 0.5} -13H${half * 0.5}Q${half * 0.7} -6 ${half} 0Q0 5 ${-half} 0Z`,
      inked(color, 1.4),
    );
  const storey = (index: number) => {
    const half = 24 - 4 * index;
    // Storey 0 has its wall from -40 to -16, right on top of the steps. The next wall starts at
    // -46 and covers part of the roof below, so storeys must be drawn from the bottom up.
    const floor = -18 - 30 * index;
    return [
      rect(-half, floor - 22, 2 * half, 24, { ...inked(JADE, 1.4), fill: horizontal(darken(JADE, 0.2), WHITE, JADE) }),
      rect(-6, floor - 17, 12, 17, { ...inked(darken(color, 0.5), 1), rx: 6 }),
      [-half + 3, half - 7].map((x) => rect(x, floor - 20, 4, 20, { fill: darken(color, 0.2) })),
      at({ y: floor - 21 }, roof(half + 12)),
      line(`M${-half - 8} ${floor - 22}H${half + 8}`, GOLD, 1.6),
    ];
  };
  return {
    height,
    face: [0, -50],
    brow: [0, top],
    collapses: true,
    draw({ phase, lunge, fall }) {
      // The magnitude counts, so a lunge in either direction enlarges the flame; a full lunge of 1
      // adds 0.6.
      const flare = 1 + 0.12 * wave(phase) + 0.6 * Math.abs(lunge);
      // The side, -1 or 1, mirrors the cloth so that both flags fly away from the tower.
      const flag = (side: number) =>
        at(
          { x: side * 36, y: -8 },
          line("M0 6V-46", GOLD, 2.4),
          path(
            `M1-45Q${side * 12}-${41 + 3 * wave(phase)} ${side * 22}-42L${side * 17}-33L${side * 22}-25Q${side * 10}-24 1-27Z`,
            inked(color, 1.1),
          ),
        );
      // At fall 1 the tower has sunk by 26, tilted by 9 and shrunk to 0.75. The flame is drawn at
      // exactly 0, so it goes out as soon as the collapse begins.
      return at(
        { y: 26 * fall, turn: 9 * fall, scale: 1 - 0.25 * fall },
        ellipse(0, 4, 52, 13, { fill: halo(color, 0.55) }),
        times(3, (step) =>
          rect(5 * step - 40, -7 * step - 2, 80 - 10 * step, 9, {
            ...inked(JADE, 1.2),
            rx: 2,
            fill: horizontal(darken(JADE, 0.25), WHITE, darken(JADE, 0.12)),
          }),
        ),
        [-1, 1].map(flag),
        times(storeys, storey),
        fall === 0 &&
          at(
            { y: top - 2, scale: flare },
            circle(0, -10, 22, { fill: halo(lighten(color, 0.4), 0.9) }),
            path("M-9 0Q-12-12 0-26Q-1-16 5-15Q9-19 8-23Q15-9 9 0Z", inked(lighten(color, 0.35), 1)),
            circle(0, -5, 4, { fill: WHITE }),
          ),
      );
    },
  };
}
