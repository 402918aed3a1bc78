import { lighten, WHITE } from "../../art/color";
import { vertical } from "../../art/gradients";
import { circle, ellipse, type Markup, path } from "../../art/svg";
import { at, INK, line, paired } from "../inking";
import type { Motion } from "./motion";

/** Two eyes about the origin. They frown in an attack, or always in a fierce creature, and are crossed out in death. */
export function eyes(spread: number, color: number, { lunge, fall }: Motion, fierce = false): Markup {
  if (fall > 0) return paired(at({ x: spread }, line("M-3.5-3.5L3.5 3.5M3.5-3.5L-3.5 3.5", INK, 2)));
  const iris = { fill: vertical(INK, color, lighten(color, 0.5)), stroke: INK, strokeWidth: 1 };
  const frowning = fierce || lunge !== 0;
  const eye = frowning
    ? [path("M-4.5-1.5L5-5.5Q6.5 5 0 5.2Q-4.5 5-4.5-1.5Z", iris), line("M-5.5-1.2L6.5-6.2", INK, 2.4)]
    : ellipse(0, 0, 4.2, 5.4, iris);
  const glints = [-spread, spread].map((x) => circle(x - 1, frowning ? -0.2 : -2, 1.6, { fill: WHITE }));
  return [paired(at({ x: spread }, eye, ellipse(0, 0.6, 1.6, 2.6, { fill: INK }))), glints];
}

/** A small mouth, wide open in a lunge. */
export function mouth({ lunge, fall }: Motion): Markup {
  if (lunge <= 0.3 && fall === 0) return line("M-6-1Q-3 1.5 0-.6Q3 1.5 6-1", INK, 1.3);
  const open = path("M-7-1Q0-2 7-1Q6 10 0 10T-7-1Z", { fill: 0x8f2438, stroke: INK, strokeWidth: 1.2 });
  return [open, ellipse(0, 7, 3.4, 2.2, { fill: 0xf27b8a })];
}

/** A mouth with fangs. */
export const maw = (motion: Motion): Markup => [
  mouth(motion),
  paired(path("M2 0L3.6 4L5.2-.4Z", { fill: WHITE, stroke: INK, strokeWidth: 0.6 })),
];

export function blush(spread: number): string {
  return paired(ellipse(spread, 0, 4, 2.3, { fill: 0xff7f8a, opacity: 0.55 }));
}
