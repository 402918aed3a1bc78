import { mix } from "../color";
import type { Markup } from "../svg";

/** The colours of a landscape at its hour. */
export interface Palette {
  zenith: number;
  horizon: number;
  /** The nearest peaks; farther ones fade towards the horizon's colour. */
  rock: number;
  /** The sun or the moon. */
  orb: number;
  starry?: boolean;
}

/** Draws what stands before a landscape 540 wide: its sky and its far peaks stay in sight. */
export type Place = (height: number, palette: Palette) => Markup;

export const PLACE_WIDTH = 540;

/** What places are built of, as it looks in the light of the hour. */
export function materials({ rock, horizon, orb }: Palette) {
  const lit = (color: number, shade = 0.3) => mix(mix(color, horizon, 0.12), rock, shade);
  return {
    lacquer: lit(0xb8392c),
    gilt: lit(0xf0c25e, 0.15),
    tiles: lit(0x2f8f86, 0.35),
    wood: lit(0x6e4030, 0.45),
    stone: { light: lit(0xd4dce2, 0.3), base: lit(0xa2b0bc, 0.42), dark: lit(0x66748a, 0.58) },
    water: { light: mix(horizon, orb, 0.35), base: mix(horizon, rock, 0.45), dark: mix(horizon, rock, 0.82) },
    lamplight: 0xffc878,
  };
}
