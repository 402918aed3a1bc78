import { alpha, BLACK, darken, shades, type Tone, WHITE } from "../color";
import { metal, vertical } from "../gradients";
import { circle, clipped, ellipse, type Markup, type Paint } from "../svg";

/** Round pictures are drawn in a square of this side and then resized. */
export const DISC_SIDE = 64;
export const DISC_CENTRE = DISC_SIDE / 2;

/** A glossy round face in a metal rim, which cuts off the content. */
export function disc(face: Paint, rim: Tone, ...content: Markup[]): Markup {
  const ring = (radius: number, fill: Paint) => circle(DISC_CENTRE, DISC_CENTRE, radius, { fill });
  return [
    ring(31.6, alpha(darken(shades(rim).dark, 0.6), 0.9)),
    ring(30.8, metal(rim)),
    ring(28.4, darken(shades(rim).dark, 0.5)),
    clipped(
      ring(27.6, BLACK),
      ring(28, face),
      ellipse(DISC_CENTRE, 14, 26, 17, { fill: vertical(alpha(WHITE, 0.24), alpha(WHITE, 0.02)) }),
      content,
    ),
  ];
}
