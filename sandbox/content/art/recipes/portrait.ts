import { mix, shades, type Tone } from "../color";
import { shadow } from "../filters";
import { halo, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { type Picture, picture, resized } from "../picture";
import { circle } from "../svg";
import { DISC_CENTRE, DISC_SIDE, disc } from "./disc";

export interface PortraitOptions {
  size?: number;
  rim?: Tone;
  /** Above 1, the subject grows past the rim and is cut off by it. */
  zoom?: number;
}

/** The head of a player, boss or companion in a round frame. */
export function portrait(subject: Subject, tone: Tone = "blue", options: PortraitOptions = {}): Picture {
  const { size = 80, rim = "gold", zoom = 1 } = options;
  const { light, base, dark } = shades(tone);
  return resized(
    picture(DISC_SIDE, DISC_SIDE, () =>
      disc(
        vertical(mix(base, dark, 0.3), dark),
        rim,
        circle(DISC_CENTRE, 28, 30, { fill: halo(light, 0.7) }),
        shadow(1.2, emblem(subject, DISC_CENTRE, 34 + (zoom - 1) * 16, 47 * zoom, rim)),
      ),
    ),
    size,
  );
}
