/*
 * Draws the scenery of the path to enlightenment: a glowing way through nine places, the figure at
 * its goal, and the lotus each reward rests on. Places come from stepPlace, so the drawn way
 * passes through the same points as that function gives.
 */
import { GOAL, ROAD, stepPlace } from "@/guide/chengfo/road";
import { alpha, shades, type Tone } from "../../art/color";
import { atResolution, picture } from "../../art/picture";
import { path } from "../../art/svg";
import { avatar, throne } from "../../fairy/growth/art/avatar";

const STEPS = 9;
const LOTUS = { width: 124, height: 58, scale: 0.42 };

/** A way of light from lotus to lotus, and on to the goal. */
export const road = atResolution(
  picture(ROAD.width, ROAD.height, () => {
    const [start, ...steps] = Array.from({ length: STEPS }, (_, index) => stepPlace(index));
    if (!start) return [];
    let [x, y] = [start.x, start.y];
    // The last stretch ends 130 below the goal's own point.
    const way = [...steps, { x: GOAL.x, y: GOAL.y + 130 }].map((next) => {
      // Two places with the same x mark a turn between rows, where the curve bulges 70 away from
      // the goal's side. Other stretches sag by 14.
      const isTurn = next.x === x;
      const bend = isTurn ? 70 * Math.sign(x - GOAL.x) : 0;
      const curve = `C${x + bend} ${isTurn ? y - 30 : y + 14} ${next.x + bend} ${next.y + (isTurn ? 30 : 14)} ${next.x} ${next.y}`;
      // Moves the start on only after the curve has used the old one.
      [x, y] = [next.x, next.y];
      return curve;
    });
    const line = `M${start.x} ${start.y}${way.join("")}`;
    // The same line is stroked four times, widest and faintest first, which makes a glow around a
    // bright thin core.
    const { light, base } = shades("gold");
    return [
      [46, 0.1],
      [26, 0.18],
      [12, 0.4],
      [3, 0.9],
    ].map(([strokeWidth = 0, opacity = 0]) =>
      path(line, {
        fill: "none",
        stroke: alpha(strokeWidth > 5 ? base : light, opacity),
        strokeWidth,
        strokeLinecap: "round",
      }),
    );
  }),
  0.75,
);

/** The hero as he will be. */
export const enlightened = avatar(
  {
    sign: "lotus",
    outfit: { robe: 0xf4c860, trim: 0xfff4d0, sash: 0xc8382a, hair: 0x2a2440, eyes: 0xc8782a, cape: 0xd8502a },
  },
  "gold",
);

/** What a reward lies on. */
export const step = (tone: Tone) =>
  picture(
    LOTUS.width,
    LOTUS.height,
    () => `<g transform="translate(${LOTUS.width / 2} 44) scale(${LOTUS.scale})">${throne(0, 0, tone)}</g>`,
  );
