/*
 * Composes the large picture of one of the hero's bodies: a wheel of light and signs, a lotus
 * throne, and the figure on top. The look supplies the outfit, the sign and what he holds, while
 * the tone colours everything around him. The throne is a function of its own that can be placed
 * anywhere, and the card reuses the figure without its surroundings.
 */
import { Sex } from "@/core/utils/StringConst";
import { alpha, darken, lighten, shades, type Tone, WHITE } from "../../../art/color";
import { glow } from "../../../art/filters";
import { halo, vertical } from "../../../art/gradients";
import { emblem } from "../../../art/icon";
import { glints, rays } from "../../../art/ornaments";
import { type Picture, picture, place } from "../../../art/picture";
import { circle, ellipse, group, type Markup, path, polar, times } from "../../../art/svg";
import type { Outfit } from "../../../world/doll/Outfit";
import { dollCard } from "../../../world/doll/pictures";

const SIZE = 420;
const MIDDLE = SIZE / 2;

export interface AvatarLook {
  outfit: Outfit;
  /** The sign that the halo is made of. */
  sign: string;
  /** Drawn round his hand. */
  held?: Markup;
}

/** A lotus whose petals open towards the viewer, 260 pixels across. */
export function throne(x: number, y: number, tone: Tone): Markup {
  const { light, base, dark } = shades(tone);
  // SVG applies the list from right to left: the petal is sized, turned about its foot, flattened,
  // and then moved into place. Flattening after the turn squashes the whole flower in height as if
  // seen from the side. The upright outer petal, 82 long, grows to 102.5 and ends about 64 high,
  // while one lying sideways keeps nearly its full reach.
  const petal = (turn: number, size: number, fill: Parameters<typeof vertical>) =>
    path("M0 0C-30-18-26-58 0-82C26-58 30-18 0 0Z", {
      fill: vertical(...fill),
      stroke: darken(dark, 0.4),
      strokeWidth: 2,
      transform: `translate(${x} ${y}) scale(1 .62) rotate(${turn}) scale(${size})`,
    });
  // From back to front: the shadow, nine large petals 22 degrees apart, then seven smaller and
  // paler ones 25 degrees apart. The differing steps let the outer petals show between the inner
  // ones.
  return [
    ellipse(x, y + 4, 130, 26, { fill: alpha(darken(dark, 0.5), 0.55) }),
    [-88, -66, -44, -22, 0, 22, 44, 66, 88].map((turn) => petal(turn, 1.25, [light, base])),
    [-75, -50, -25, 0, 25, 50, 75].map((turn) => petal(turn, 0.88, [WHITE, light, base])),
  ];
}

/** One of the hero's bodies, before a wheel of its sign. */
export function avatar({ outfit, sign, held }: AvatarLook, tone: Tone): Picture {
  const { light, base } = shades(tone);
  const figure = dollCard(Sex.BOY, outfit, held);
  // The centre of the wheel, 16 above the middle of the picture, which leaves room for the throne
  // below.
  const [x, y] = [MIDDLE, MIDDLE - 16];
  // The attributes come last, so a caller sets width and dashes and could also replace the stroke.
  const ring = (radius: number, attributes: Record<string, string | number>) =>
    circle(x, y, radius, { fill: "none", stroke: alpha(light, 0.75), ...attributes });
  // The order is the depth: wheel, throne, figure, then glints over everything. The ten signs
  // stand 36 degrees apart on radius 135, in the band between the rings at 112 and 156; a larger
  // sign or a moved ring would make them touch. The glints keep to the upper 80% of the height,
  // clear of the lower part of the throne.
  return picture(SIZE, SIZE, () => [
    rays(x, y, 205, base, 20),
    circle(x, y, 190, { fill: halo(base, 0.75) }),
    ring(166, { strokeWidth: 3 }),
    ring(156, { strokeWidth: 6, strokeDasharray: "2 10" }),
    ring(112, { strokeWidth: 2 }),
    times(10, (index) => emblem(sign, ...polar(x, y, 135, index * 36), 36, tone)),
    throne(x, 368, tone),
    glow(alpha(light, 0.8), 9, place(figure, x, 222, 1.95)),
    group({}, glints(SIZE, SIZE * 0.8, 14, lighten(base, 0.4), sign)),
  ]);
}

/** The body alone, for its card. */
export const avatarCard = ({ outfit, held }: AvatarLook): Picture => dollCard(Sex.BOY, outfit, held);
