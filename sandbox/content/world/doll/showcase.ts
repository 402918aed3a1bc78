/*
 * Builds a four-part rig and its idle loop from one tone. The light and ring hang at the same
 * height, while the figure is a child of the footing and so shares its bobbing. One duration
 * drives the tracks, so they start over together.
 */
import { alpha, shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, vertical } from "../../art/gradients";
import { glint, luckyCloud } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { rig, spin, swing } from "../../art/rig";
import { circle, polar, times } from "../../art/svg";
import type { SkeletonRecipe } from "../../build/defineContent";
import { type StandingOptions, standingDoll } from "./pictures";

/**
 * Only a default: the caller's options are spread after it and may replace the height.
 */
const FIGURE_HEIGHT = 350;
const IDLE_MS = 7200;
/**
 * Keep it even. Glints alternate between sizes 15 and 8, and 720 / 12 = 60 degrees spans two of
 * them, so the turned ring matches its start.
 */
const RING_GLINTS = 12;
/** Drawn small, as it is a soft light. */
const LIGHT = { radius: 36, shown: 260 };

/** A hero on a cloud, before a slowly turning ring of light. The origin is at the feet. */
export function showcase(sex: number, tone: Tone, options?: StandingOptions): SkeletonRecipe {
  const { light, base } = shades(tone);
  // The dashes close without a seam: the circumference, 2π × 178 ≈ 1118.4, holds 120 periods of
  // 1.5 + 7.82 = 9.32.
  const ring = picture(420, 420, () => [
    glow(base, 5, circle(210, 210, 190, { fill: "none", stroke: light, strokeWidth: 2 })),
    circle(210, 210, 178, { fill: "none", stroke: alpha(light, 0.6), strokeWidth: 5, strokeDasharray: "1.5 7.82" }),
    times(RING_GLINTS, (index) => glint(...polar(210, 210, 190, (index * 360) / RING_GLINTS), index % 2 ? 8 : 15)),
  ]);
  const cloud = (x: number, y: number, width: number) => luckyCloud(x, y, width, vertical(0xffffff, light), base);
  const footing = picture(340, 100, () => [cloud(104, 46, -150), cloud(236, 46, 150), cloud(168, 60, 170)]);
  return rig(
    [-210, -390, 420, 460],
    {
      light: {
        picture: picture(2 * LIGHT.radius, 2 * LIGHT.radius, () =>
          circle(LIGHT.radius, LIGHT.radius, LIGHT.radius, { fill: halo(light) }),
        ),
        y: -170,
        scaleX: LIGHT.shown / LIGHT.radius,
        scaleY: LIGHT.shown / LIGHT.radius,
      },
      ring: { picture: ring, y: -170 },
      footing: { picture: footing },
      figure: {
        picture: standingDoll(sex, { height: FIGURE_HEIGHT, ...options }),
        y: 4,
        parent: "footing",
        pivot: [0.5, 1],
      },
    },
    {
      stand: {
        duration: IDLE_MS,
        tracks: {
          light: { alpha: swing(IDLE_MS, 0.12, 0.6, 2) },
          ring: { rotation: spin(IDLE_MS, 720 / RING_GLINTS) },
          footing: { y: swing(IDLE_MS, 6, 0, 2) },
          figure: { scaleY: swing(IDLE_MS, 0.008, 1, 3) },
        },
      },
    },
  );
}
