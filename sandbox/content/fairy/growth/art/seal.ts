/*
 * Draws round emblems as layered SVG: a burning seal with a sign in it, a large wheel, a hub sign
 * and a slot ring. The functions share no state; they take their colours from a tone's shades or
 * from fixed values, and hand the layers to picture as a list. List order is paint order, so halos
 * come first and signs or outlines lie on top of them.
 */
import { alpha, darken, lighten, shades, type Tone, WHITE } from "../../../art/color";
import { glow } from "../../../art/filters";
import { halo, radial, vertical } from "../../../art/gradients";
import { icon } from "../../../art/icon";
import { glints, rays } from "../../../art/ornaments";
import { type Picture, picture } from "../../../art/picture";
import { circle, path, times } from "../../../art/svg";

const SIZE = 400;
const MIDDLE = SIZE / 2;

/** A ray of the gods: a sign in a burning disc, with shafts of light on all sides. */
export function divineRay(sign: string, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // The triangle points up from a base at radius 70 before it is turned about the centre. That
  // base must stay inside the disc of radius 82, which is painted later and hides it.
  const shaft = (turn: number, length: number, width: number) =>
    path(`M${-width} -70L0 ${-length}L${width} -70Z`, {
      fill: vertical(alpha(light, 0), alpha(lighten(base, 0.3), 0.9)),
      transform: `translate(${MIDDLE} ${MIDDLE}) rotate(${turn})`,
    });
  // Ten shafts at 36 degree steps close the full circle. Even ones reach 196, just short of the
  // edge at 200, and odd ones stop at 150, so long and short alternate.
  return picture(SIZE, SIZE, () => [
    rays(MIDDLE, MIDDLE, MIDDLE, base, 30),
    circle(MIDDLE, MIDDLE, MIDDLE, { fill: halo(base, 0.8) }),
    times(10, (index) => shaft(index * 36, index % 2 ? 150 : 196, index % 2 ? 11 : 19)),
    glow(light, 12, circle(MIDDLE, MIDDLE, 82, { fill: radial(lighten(base, 0.25), [0.7, base], dark) })),
    circle(MIDDLE, MIDDLE, 82, { fill: "none", stroke: light, strokeWidth: 5 }),
    circle(MIDDLE, MIDDLE, 70, { fill: "none", stroke: alpha(WHITE, 0.6), strokeWidth: 2, strokeDasharray: "3 7" }),
    glow(WHITE, 6, icon(sign, MIDDLE, MIDDLE, 96, vertical(WHITE, light))),
    glints(SIZE, SIZE, 16, light, sign),
  ]);
}

/** The wheel that the god rules lie on. */
export function ruleWheel(): Picture {
  const ring = (radius: number, attributes: Record<string, string | number>) =>
    circle(MIDDLE, MIDDLE, radius, { fill: "none", stroke: alpha(0xbfd4ff, 0.8), ...attributes });
  // The triangle's corners lie about 110 from the centre, just inside the ring of 112. It looks
  // the same after 120 degrees, so six copies at 20 degree steps give 18 evenly spaced points.
  return picture(SIZE, SIZE, () => [
    circle(MIDDLE, MIDDLE, MIDDLE, { fill: halo(0x6f8fe8, 0.7) }),
    ring(176, { strokeWidth: 3 }),
    ring(166, { strokeWidth: 7, strokeDasharray: "2 12" }),
    ring(112, { strokeWidth: 2 }),
    times(6, (index) =>
      path("M0-110L95 55H-95Z", {
        fill: "none",
        stroke: alpha(0xdfe8ff, 0.28),
        strokeWidth: 2,
        transform: `translate(${MIDDLE} ${MIDDLE}) rotate(${index * 20})`,
      }),
    ),
  ]);
}

/** One rule of the world, as the wheel's hub shows it. */
export function ruleSign(sign: string, tone: Tone, size: number): Picture {
  const { light, base, dark } = shades(tone);
  const middle = size / 2;
  // Radii and sign scale with the size, but the outline stays 3 wide. At size 84 the disc's radius
  // is 42 * 0.78, about 32.8.
  return picture(size, size, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.9) }),
    circle(middle, middle, middle * 0.78, { fill: radial(base, darken(dark, 0.3)), stroke: light, strokeWidth: 3 }),
    glow(base, 5, icon(sign, middle, middle, size * 0.52, vertical(WHITE, light))),
  ]);
}

/** The ring round a rule on the wheel, lit while it is chosen. */
export function slotRing(lit: boolean): Picture {
  const { light, base } = shades(lit ? "gold" : "ink");
  return picture(96, 96, () => [
    lit && circle(48, 48, 48, { fill: halo(base, 0.9) }),
    circle(48, 48, 42, { fill: alpha(0x0a1830, 0.75), stroke: light, strokeWidth: lit ? 4 : 2 }),
  ]);
}
