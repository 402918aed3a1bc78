import { alpha, darken, lighten, shades, type Tone, WHITE } from "../../../art/color";
import { glow } from "../../../art/filters";
import { halo, radial, vertical } from "../../../art/gradients";
import { icon } from "../../../art/icon";
import { glint, glints, rays } from "../../../art/ornaments";
import { type Picture, picture } from "../../../art/picture";
import { circle, clipped, ellipse, group, type Markup, path, times } from "../../../art/svg";

const SIZE = 400;
const MIDDLE = SIZE / 2;

/** A ray of the gods: a sign in a burning disc, with shafts of light on all sides. */
export function divineRay(sign: string, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  const shaft = (turn: number, length: number, width: number) =>
    path(`M${-width} -70L0 ${-length}L${width} -70Z`, {
      fill: vertical(alpha(light, 0), alpha(lighten(base, 0.3), 0.9)),
      transform: `translate(${MIDDLE} ${MIDDLE}) rotate(${turn})`,
    });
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

export interface World {
  tone: Tone;
  /** What drifts over it: bands, seas or flames. */
  surface: "bands" | "seas" | "storm";
  ringed?: boolean;
}

/** A world within a ball. */
export function worldBall({ tone, surface, ringed }: World, size: number): Picture {
  const { light, base, dark } = shades(tone);
  const middle = size / 2;
  const radius = size * 0.36;
  const inBall = { transform: `translate(${middle} ${middle}) rotate(-18) scale(${radius / 100})` };
  const marks: Record<World["surface"], Markup> = {
    bands: [-62, -30, 4, 34, 64].map((y, index) =>
      path(`M-100 ${y}Q-40 ${y - 14 + 6 * index} 0 ${y}T100 ${y}V${y + 15}Q40 ${y + 26} 0 ${y + 15}T-100 ${y + 15}Z`, {
        fill: alpha(index % 2 ? light : dark, 0.42),
      }),
    ),
    seas: [
      path("M-70-40C-30-80 10-50 0-20C-10 6-50 0-60 20C-96 10-92-20-70-40Z", { fill: alpha(light, 0.55) }),
      path("M20 0C50-20 90-10 80 30C60 70 30 76 14 50C0 30 4 10 20 0Z", { fill: alpha(light, 0.55) }),
      path("M-40 50C-20 44-10 62-24 74C-44 80-56 60-40 50Z", { fill: alpha(light, 0.45) }),
    ],
    storm: times(4, (index) =>
      path("M0 0C30-40 80-30 86 10C60-10 30-6 0 0Z", {
        fill: alpha(index % 2 ? light : WHITE, 0.5),
        transform: `rotate(${index * 90})`,
      }),
    ),
  };
  const ring = (half: string) =>
    path(half, { fill: "none", stroke: alpha(lighten(base, 0.5), 0.85), strokeWidth: 12, strokeLinecap: "round" });
  return picture(size, size, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.85) }),
    ringed && group(inBall, ring("M-128 0A128 34 0 0 1 128 0")),
    circle(middle, middle, radius, { fill: radial(lighten(base, 0.45), [0.55, base], darken(dark, 0.35)) }),
    clipped(circle(middle, middle, radius, {}), group(inBall, marks[surface])),
    circle(middle, middle, radius, { fill: "none", stroke: alpha(light, 0.8), strokeWidth: size * 0.012 }),
    ellipse(middle - radius * 0.3, middle - radius * 0.5, radius * 0.42, radius * 0.22, { fill: alpha(WHITE, 0.45) }),
    ringed && group(inBall, ring("M-128 0A128 34 0 0 0 128 0")),
    glint(middle + radius * 0.62, middle - radius * 0.7, size * 0.05, light),
  ]);
}
