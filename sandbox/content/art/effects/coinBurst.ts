/*
 * Throws ellipses along parabolas from a shared starting point and fades the whole group, with a
 * flash over the first half. Each frame is computed from the time alone and keeps nothing of the
 * frame before.
 */
import { shades } from "../color";
import { glow } from "../filters";
import { vertical } from "../gradients";
import { glint } from "../ornaments";
import { seeded } from "../seeded";
import { ellipse, group, times } from "../svg";
import { animateSquare, type Effect, FULL_TURN } from "./animate";

const COINS = 14;

/** Coins that leap out of the middle, spin and fall. Plays once. */
export const coinBurst: Effect = (tone = "gold", { size = 220, frames = 12 } = {}) => {
  const { light, base, dark } = shades(tone);
  return animateSquare(size, frames, (time) => {
    // Restarted in every frame so that a coin draws the same three numbers each time; one
    // generator for all frames would give it a new path in each.
    const random = seeded("coins");
    const coin = () => {
      const [aside, leap, spin] = [(random() - 0.5) * 88, 60 + 90 * random(), 1 + random()];
      const [x, y] = [aside * time, 10 - leap * time * (1 - time) + 26 * time ** 2];
      const width = 0.8 + 3 * Math.abs(Math.cos(spin * time * FULL_TURN));
      return ellipse(x, y, width, 3.8, { fill: vertical(light, base), stroke: dark, strokeWidth: 0.7 });
    };
    const flash = Math.max(0, 1 - 2 * time);
    return group({ opacity: 1 - time ** 4 }, glow(base, 1.5, times(COINS, coin)), glint(0, 8, 30 * flash, light));
  });
};
