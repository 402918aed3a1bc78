/*
 * Layers three crescents of falling thickness and rising brightness into one arc, with a thin
 * inner one and a glint near the head.
 */
import { alpha, shades, WHITE } from "../color";
import { glow } from "../filters";
import { glint } from "../ornaments";
import { group, polar } from "../svg";
import { animateSquare, type Effect, easeOut } from "./animate";
import { crescent } from "./crescent";

/** A blade's arc, cutting downwards on the right. Plays once. */
export const slash: Effect = (tone = "cyan", { size = 160, frames = 6 } = {}) => {
  const { light, base } = shades(tone);
  return animateSquare(size, frames, (time) => {
    // The head rushes ahead while the tail starts slowly, so the arc first stretches and then
    // closes up: it spans 100 degrees at time 0 and 150 at 0.5, and tends to 50 at the end.
    const head = 85 + 100 * easeOut(time);
    const tail = -15 + 150 * time ** 2;
    const thickness = 19 * (1 - time * 0.75);
    return group(
      { transform: "translate(-14) rotate(8) scale(1.2 .95)", opacity: 1 - time ** 3 },
      glow(
        base,
        4,
        crescent(44, thickness * 1.35, tail - 12, head, { fill: alpha(base, 0.55) }),
        crescent(44, thickness * 0.8, tail, head, { fill: light }),
        crescent(44, thickness * 0.4, tail + 10, head, { fill: WHITE }),
        crescent(20, 2, tail + 10, head - 14, { fill: alpha(light, 0.8) }),
      ),
      glint(...polar(0, 0, 41, head - 14), 10 * (1 - time), base),
    );
  });
};
