/*
 * Draws fire: a flying crescent, a fireball, an explosion and the flames on a burning body. The
 * two that fly are built from `tongue`, laid in three colours from dark to light, with each inner
 * layer shorter and thinner so that the outer ones show round it. Both point right and stream to
 * the left. The explosion and the burning body put together ready frames as layers instead.
 */
import { alpha, type Shades, shades, type Tone, WHITE } from "../../art/color";
import { animate, FULL_TURN } from "../../art/effects/animate";
import { crescent } from "../../art/effects/crescent";
import { flame } from "../../art/effects/flame";
import { glow } from "../../art/filters";
import type { Picture } from "../../art/picture";
import { circle, group, path, polar, times } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { billow, debris, impact, ON_GROUND, shockwave } from "./shapes";

export const FIRE = { dark: 0xe2301a, base: 0xff8a1e, light: 0xffe066 };

/** A tongue of flame that streams to the left from a point, waving with the phase. */
function tongue(x: number, y: number, length: number, width: number, phase: number, fill: number): string {
  // A sine of whole turns, so a phase that has grown by 1 gives the same shape and the waving can
  // repeat without a jump.
  const wave = Math.sin(phase * FULL_TURN) * width;
  const [waist, tip] = [x - length * 0.45, `${x - length} ${y * 1.1 - wave}`];
  const outline = `M${x} ${y - width}Q${waist} ${y - width * 1.3 + wave} ${tip}Q${waist} ${y + width * 1.3 + wave} ${x} ${y + width}`;
  // The arc closes the tongue with a half circle on the right, its blunt front end.
  return path(`${outline}A${width} ${width} 0 0 0 ${x} ${y - width}Z`, { fill });
}

/** A crescent of fire that flies to the right. */
export const fireCrescent: Picture[] = animate(260, 220, 4, (time) => {
  const tongues = [FIRE.dark, FIRE.base, FIRE.light].map((fill, depth) =>
    times(9, (index) => {
      const [x, y] = polar(-34, 0, 74, 30 + index * 15);
      // The odd step keeps neighbouring tongues from waving in time with each other.
      const phase = time + index * 0.37;
      // The middle tongue is longest, 112 against 112 - 4 * 13 = 60 at the ends. The lightest
      // layer keeps 0.48 of that, and the cosine makes it flicker by a fifth.
      const length = (112 - Math.abs(index - 4) * 13) * (1 - depth * 0.26) * (1 + 0.2 * Math.cos(phase * FULL_TURN));
      return tongue(x, y, length, 11 - depth * 3, phase, fill);
    }),
  );
  const edge = group(
    { transform: "translate(-34)" },
    crescent(96, 30, 8, 172, { fill: 0xff8a1e }),
    crescent(94, 21, 14, 168, { fill: 0xffe27a }),
    crescent(92, 11, 24, 162, { fill: WHITE }),
  );
  return glow(alpha(0xff4a14, 0.85), 10, tongues, edge);
});

/** A ball of fire with a tail, flying to the right. */
export function fireball({ light, base, dark }: Shades): Picture[] {
  return animate(240, 110, 4, (time) =>
    glow(
      alpha(base, 0.8),
      10,
      [dark, base, light].map((fill, depth) =>
        times(3, (index) => {
          // The tongue in the middle makes the tail: 110 long in the dark layer and 55 in the
          // light one, against 76 and 38 beside it.
          const length = (index === 1 ? 110 : 76) * (1 - depth * 0.25);
          return tongue(0, (index - 1) * (15 - depth * 4), length, 19 - depth * 4, time + index / 3, fill);
        }),
      ),
      circle(4, 0, 12, { fill: WHITE }),
    ),
  );
}

/** Clouds of flame, flying embers and a ring on the ground. */
export function explosion(tone: Tone, cloud = shades(tone)): EffectRecipe {
  // Ring, embers and flash keep to the tone even where the caller gives the cloud other shades.
  const { light, base } = shades(tone);
  const ember = (scale: number) => circle(0, 0, 3.6 * scale, { fill: light, stroke: base, strokeWidth: 1.5 });
  return {
    ftime: 55,
    layers: [
      { frames: shockwave(tone, 190, 6), ...ON_GROUND },
      billow(cloud, 180, 7),
      debris(200, 12, ember),
      impact(tone, 120, 3),
    ],
  };
}

/**
 * One set of frames for three flames. Their delays and sizes, and a mirrored copy, make them look
 * different.
 */
const smallFlame = flame("orange", { size: 60, frames: 6 });

/** Flames that lick over a burning body. */
export const burning: EffectRecipe = {
  ftime: 70,
  layers: [
    { frames: smallFlame, x: -20, y: 14, movey: -14, time: 560, sx: 0.8, sy: 0.8 },
    { frames: smallFlame, x: 20, y: 6, movey: -14, time: 560, delay: 160, sx: -0.7, sy: 0.7 },
    { frames: smallFlame, y: 20, movey: -18, time: 560, delay: 300, alpha: 0.9 },
  ],
};
