/*
 * Draws a casket on a square canvas in the colours of one tone, with a given sign glowing above it
 * and again on its front. Rays and halo lie at the back, and clouds and glints in front.
 */
import { alpha, darken, lighten, shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { glint, luckyCloud, rays } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { circle, ellipse, path, rect, times } from "../../art/svg";

const SIDE = 200;
const MIDDLE = SIDE / 2;

/** A casket of jade, whose lid is raised by the light within. */
export const pyxPicture = (sign: Subject, tone: Tone): Picture =>
  picture(SIDE, SIDE, () => {
    const { light, base, dark } = shades(tone);
    // One gold finish shared by the upper band, the base and the medallion.
    const rim = { fill: metal("gold"), stroke: darken(0xc08a2c, 0.3), strokeWidth: 0.8 };
    // The pale ellipse must come before the body, which covers its lower half and leaves the rest
    // as the open mouth. Paired clouds mirror each other through the sign of their span: x 60 gets
    // 30, x 140 gets -30.
    return [
      rays(MIDDLE, 84, 96, light, 18),
      circle(MIDDLE, 92, 88, { fill: halo(base, 0.7) }),
      ellipse(MIDDLE, 88, 58, 14, { fill: vertical(0xffffff, light) }),
      glow(alpha(light, 0.9), 6, emblem(sign, MIDDLE, 62, 46, tone)),
      path("M40 92H160L148 158Q146 166 136 166H64Q54 166 52 158Z", {
        fill: vertical(lighten(base, 0.15), dark),
        stroke: darken(dark, 0.3),
        strokeWidth: 1,
      }),
      rect(36, 88, 128, 12, { rx: 5, ...rim }),
      path("M56 158H144L142 168H58Z", rim),
      circle(MIDDLE, 128, 19, rim),
      emblem(sign, MIDDLE, 128, 25, tone),
      [60, 140].map((x) => luckyCloud(x, 126, x < MIDDLE ? 30 : -30, alpha(light, 0.5), alpha(0xffffff, 0.4))),
      [-1, 1].map((side) =>
        luckyCloud(MIDDLE + side * 52, 176, side * 70, vertical(0xfffaec, light), alpha(dark, 0.6)),
      ),
      times(6, (index) => glint(26 + ((index * 53) % 150), 18 + ((index * 31) % 60), 5, light)),
    ];
  });
