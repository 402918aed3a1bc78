import { alpha, shades, type Tone } from "../color";
import { immortalJade } from "../emblems";
import { glow } from "../filters";
import { halo, vertical } from "../gradients";
import { emblem, type Subject } from "../icon";
import { glint, luckyCloud, rays } from "../ornaments";
import { type Picture, picture } from "../picture";
import { circle } from "../svg";

export interface TreasureOptions {
  size?: number;
  /** How many gems lie before it. */
  gems?: number;
}

/** A heap on the clouds, its widest row in front. */
const GEM_PLACES = [
  [-0.075, 0.77],
  [0.075, 0.78],
  [0, 0.68],
  [-0.225, 0.77],
  [0.225, 0.78],
  [-0.15, 0.69],
  [0.15, 0.69],
  [0, 0.58],
] as const;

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
    GEM_PLACES.slice(0, gems)
      .toSorted(([, first], [, second]) => first - second)
      .map(([across, down]) => emblem(immortalJade, middle + across * size, size * down, size * 0.17)),
    glint(size * 0.24, size * 0.24, size * 0.035, light),
    glint(size * 0.78, size * 0.32, size * 0.05, light),
  ]);
}
