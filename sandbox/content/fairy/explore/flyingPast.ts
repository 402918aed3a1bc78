/*
 * Paints a still picture the size of LAND, back to front: a sky gradient, a pale band across the
 * middle, 46 streaks of light and a darkening towards the bottom. The streaks take their size,
 * brightness and position from one seeded generator. The places of exploration file the result
 * under the "speed" key, beside their ordinary scenery.
 */
import { LAND } from "@/fairy/explore/exploreArt";
import { alpha, WHITE } from "../../art/color";
import { fadingEnds, horizontal, vertical } from "../../art/gradients";
import { type Picture, picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { rect, times } from "../../art/svg";

const SKY = [0x0b2a3c, 0x2f7f8c, 0x0c2f34] as const;
const LIGHTS = [WHITE, 0xffe6b0, 0x9fe8dc] as const;
const STREAKS = 46;

/** A land at such a speed that nothing is left of it but streaks of light. */
export function flyingPast(): Picture {
  const { width, height } = LAND;
  const next = seeded("flyingPast");
  const streak = (index: number) => {
    // A streak draws five values in a fixed order, so adding or moving a call to next alters the
    // streaks after it too.
    const length = width * (0.15 + 0.45 * next());
    const thickness = 0.8 + 2.6 * next() ** 2;
    const light = LIGHTS[index % LIGHTS.length] ?? WHITE;
    const fill = horizontal(...fadingEnds(light, 0.25 + 0.5 * next(), 0.35));
    return rect((width - length) * next(), height * next(), length, thickness, { rx: thickness / 2, fill });
  };
  return picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(...SKY) }),
    rect(0, height * 0.3, width, height * 0.4, { fill: vertical(...fadingEnds(0xbff4ea, 0.3, 0.5)) }),
    times(STREAKS, streak),
    rect(0, 0, width, height, { fill: vertical(alpha(0x000000, 0), alpha(0x000000, 0.25)) }),
  ]);
}
