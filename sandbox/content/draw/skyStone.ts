import { darken, lighten, shades, type Tone } from "../art/color";
import { glow } from "../art/filters";
import { vertical } from "../art/gradients";
import { type Picture, picture } from "../art/picture";
import { path } from "../art/svg";

/** What the sky was mended with: smelted, not cut, so it is smooth, with a vein of light. */
export const skyStone = (...tones: readonly [Tone, ...Tone[]]): Picture => {
  const { light, base, dark } = shades(tones[0]);
  const colors = tones.length > 1 ? tones.map((tone) => shades(tone).base) : [light, base, dark];
  const stone = path("M6 26Q4 13 15 8Q27 3 36 12Q42 22 35 32Q25 40 14 36Q7 33 6 26Z", {
    fill: vertical(...colors),
    stroke: darken(dark, 0.4),
    strokeWidth: 1.6,
  });
  const vein = { fill: "none", stroke: lighten(light, 0.6), strokeWidth: 2.2, strokeLinecap: "round" };
  return picture(44, 44, () => [glow(light, 3, stone), path("M12 19Q15 12 22 11M14 29Q22 22 27 27T34 22", vein)]);
};

export const SKY_TONES = ["red", "gold", "jade", "cyan", "violet"] as const;

/** All five colours in one. */
export const fiveColouredStone: Picture = skyStone(...SKY_TONES);
