/*
 * Draws a fairy's portrait by handing her outfit to the shared beauty card, with a glowing token
 * over her hand and two ribbons behind her.
 */
import { lighten, shades, type Tone } from "../../art/color";
import { halo } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import type { Picture } from "../../art/picture";
import { circle } from "../../art/svg";
import { beautyCard } from "../../couple/beauties/looks";
import type { Outfit } from "../../world/doll/Outfit";
import { band, paired } from "../../world/inking";

export interface FairyLook {
  outfit: Outfit;
  /** What floats over her hand. */
  token: Subject;
  /**
   * Colours the halo, the ribbons and the token, and also the card picture and item icon built
   * from this look.
   */
  tone: Tone;
}

/** A fairy among her floating ribbons. */
export function fairy({ outfit, token, tone }: FairyLook): Picture {
  const { light, base } = shades(tone);
  return beautyCard({
    outfit,
    freeArm: 236,
    // The halo comes first, so that the emblem centred on the same point lies over its glow.
    prop: () => [circle(0, -16, 30, { fill: halo(light, 0.9) }), () => emblem(token, 0, -16, 34, tone)],
    behind: () =>
      paired([
        band("M8 30Q44 40 58 6T44-58Q34-84 8-84", base, 5),
        band("M8 38Q60 58 66 24T62-20", lighten(base, 0.45), 3.5),
      ]),
  });
}
