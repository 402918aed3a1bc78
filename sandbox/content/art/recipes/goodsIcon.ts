import { darken, shades, type Tone, WHITE } from "../color";
import { shadow } from "../filters";
import { halo, metal } from "../gradients";
import { emblem, type Subject } from "../icon";
import { glint } from "../ornaments";
import { type Picture, picture, resized } from "../picture";
import { circle } from "../svg";
import { fitted, text } from "../text";

export interface GoodsIconOptions {
  size?: number;
  /** A character or two in the top left corner, such as a grade or "碎" for a fragment. */
  mark?: string;
  /** An aura and glints, for rare goods. */
  precious?: boolean;
}

const SIDE = 64;

/** An item on a transparent ground; its slot supplies the quality frame. */
export function goodsIcon(subject: Subject, tone: Tone = "gold", options: GoodsIconOptions = {}): Picture {
  const { size = SIDE, mark, precious } = options;
  const { light, base, dark } = shades(tone);
  const drawing = picture(SIDE, SIDE, () => [
    precious && circle(32, 32, 32, { fill: halo(base) }),
    shadow(1.5, emblem(subject, 32, 31, 54, tone)),
    precious && [glint(52, 12, 8, light), glint(11, 49, 5, light)],
    mark && [
      circle(12, 12, 10, { fill: darken(dark, 0.3), stroke: metal("gold"), strokeWidth: 1.4 }),
      text(mark, 12, 12, fitted(mark, 15, { size: 13, fill: WHITE })),
    ],
  ]);
  return resized(drawing, size);
}
