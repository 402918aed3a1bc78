import { alpha, shades, type Tone } from "../color";
import { glow } from "../filters";
import { halo, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { glint, luckyCloud, rays } from "../ornaments";
import { type Picture, picture } from "../picture";
import { circle, times } from "../svg";

export interface TreasureOptions {
  size?: number;
  /** How many gems lie before it. */
  gems?: number;
}

const GEM_PLACES = [0, -0.2, 0.2, -0.36, 0.36, -0.1, 0.1, 0.28];

/** Something precious on a cloud, in its own light: the prize of a page or the goods of an offer. */
export function treasure(subject: Subject, tone: Tone, { size = 220, gems = 0 }: TreasureOptions = {}): Picture {
  const { light, base, dark } = shades(tone);
  const middle = size / 2;
  const cloud = (across: number, down: number, span: number) =>
    luckyCloud(middle + across * size, size * down, size * span, vertical(0xfffaec, light), alpha(dark, 0.7));
  return picture(size, size, () => [
    rays(middle, middle * 0.92, middle, light, 16),
    circle(middle, middle * 0.95, middle * 0.92, { fill: halo(base, 0.75) }),
    glow(alpha(light, 0.7), size * 0.05, emblem(subject, middle, size * 0.46, size * 0.58, tone)),
    cloud(-0.24, 0.77, -0.46),
    cloud(0.24, 0.79, 0.46),
    times(Math.min(gems, GEM_PLACES.length), (index) =>
      emblem(
        "emoji:gem-stone",
        middle + (GEM_PLACES[index] ?? 0) * size,
        size * (index % 2 ? 0.86 : 0.82),
        size * 0.17,
      ),
    ),
    glint(size * 0.24, size * 0.24, size * 0.035, light),
    glint(size * 0.78, size * 0.32, size * 0.05, light),
  ]);
}
