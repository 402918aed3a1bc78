/*
 * Puts together what is seen when a figure appears, is born from clouds, dies, dashes or reels.
 * The recipes stack ready-made clouds, rings and seals with a few drawings of their own, and set
 * them apart by offset, mirroring and delay. The frames are drawn at load.
 */
import { alpha, type Shades, shades, type Tone, WHITE } from "../../art/color";
import { animate, FULL_TURN, swell } from "../../art/effects/animate";
import { vertical } from "../../art/gradients";
import { glint } from "../../art/ornaments";
import { ellipse, group, star, times } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { FIRE } from "./fire";
import { billow, scatter, shockwave } from "./shapes";
import { seal } from "./thunder";

/**
 * Hand-picked shades for `billow`, which paints from `dark` at the rim to `light` at the core.
 */
const SMOKE = { dark: 0xa9b4c8, base: 0xe4e9f2, light: WHITE };
const GLOOM = { dark: 0x140a26, base: 0x3f2468, light: 0x8f62d6 };

/**
 * The angle from `scatter` serves as a place from left to right here: 0 to 360 becomes -36 to
 * about 42. Luck makes some streaks longer and lets them rise faster.
 */
const risingLight = animate(100, 150, 8, (time) => {
  const { light, base } = shades("violet");
  const fill = vertical(alpha(base, 0), alpha(base, 0.7), alpha(light, 0.9));
  return group(
    { opacity: swell(time * 0.9 + 0.1) },
    scatter("appear", 7, (angle, luck) =>
      ellipse(angle / 4.6 - 36, 36 - 50 * time * (0.4 + luck), 3, 20 + 18 * luck, { fill }),
    ),
  );
});

export const appearance: EffectRecipe = {
  ftime: 55,
  layers: [
    { frames: seal("violet", 130), below: true },
    { frames: risingLight, y: -60 },
  ],
};

/** Out of clouds that burst from the ground, one over another. */
function cloudBirth(tone: Tone, cloud: Shades): EffectRecipe {
  // One set of frames serves three layers. The mirrored copy and delays of one frame's time, 60,
  // keep them from moving as one.
  const frames = billow(cloud, 150);
  return {
    ftime: 60,
    layers: [
      { frames: seal(tone, 130), below: true },
      { frames, x: -36, y: -22 },
      { frames, x: 38, y: -28, sx: -1, delay: 60 },
      { frames, y: -74, delay: 120 },
    ],
  };
}
export const fireBirth = cloudBirth("orange", FIRE);
export const gloomBirth = cloudBirth("violet", GLOOM);

const partingSpirit = animate(110, 150, 8, (time) =>
  scatter("spirit", 6, (angle, luck) =>
    glint(angle / 4.4 - 38, 50 - 100 * time * (0.5 + 0.5 * luck), 11 * swell(time), 0xffe27a),
  ),
);

export const death: EffectRecipe = {
  ftime: 60,
  layers: [
    { frames: billow(SMOKE, 130), y: -34, alpha: 0.8 },
    { frames: partingSpirit, y: -70, delay: 100 },
  ],
};

/**
 * Ring and smoke are both cut to six frames, so they finish together.
 */
export const dash: EffectRecipe = {
  ftime: 50,
  layers: [shockwave("cyan", 150, 6), { frames: billow(SMOKE, 90, 6), y: -14, alpha: 0.8 }],
};

const STARS = 3;

/** Stars that circle a head. Loops. */
export const dizzyStars: EffectRecipe = {
  ftime: 60,
  resolution: 2,
  layers: [
    animate(84, 44, 6, (time) => [
      ellipse(0, 0, 29, 9, { fill: "none", stroke: alpha(WHITE, 0.75), strokeWidth: 2 }),
      times(STARS, (index) => {
        // From time 0 to 1 a star moves a third of the circle, to where the next one began. As the
        // stars look alike, the loop closes without a jump; this holds for any number of `STARS`.
        const turn = (FULL_TURN * (index + time)) / STARS;
        // Stars grow to 11 at the lower, nearer side of the ring and shrink to 6 at the far side.
        const size = 8.5 + 2.5 * Math.sin(turn);
        const look = { fill: 0xffe241, stroke: 0x8a5a14, strokeWidth: 1.3, strokeLinejoin: "round" };
        return star(29 * Math.cos(turn), 9 * Math.sin(turn), size, size / 2, 5, look);
      }),
    ]),
  ],
};
