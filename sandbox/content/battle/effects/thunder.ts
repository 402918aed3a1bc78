/*
 * Makes the lightning of a fight: a storm of three strikes, sparks that crawl over a body, and a
 * seal that turns on the ground. A jagged line is first laid out as points and then painted as a
 * glowing stroke, a path that the great bolts and the small sparks share. The frames of bolt,
 * cloud and scorch are drawn once, when the module loads, and the storm's layers reuse them with
 * their own place, scale and delay. Luck is seeded from the time of the frame, so the shapes jump
 * between frames yet come out alike on every run.
 */
import { alpha, shades, type Tone, WHITE } from "../../art/color";
import { animate, easeOut, swell } from "../../art/effects/animate";
import { glow } from "../../art/filters";
import { halo, vertical } from "../../art/gradients";
import { luckyCloud } from "../../art/ornaments";
import type { Picture } from "../../art/picture";
import { seeded } from "../../art/seeded";
import { circle, group, type Markup, type Point, path, polar, star, times } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { flat, GROUND, impact, ON_GROUND, scatter, shockwave } from "./shapes";

const BOLT_HEIGHT = 330;
const VIOLET = 0x8a4dff;

/**
 * The two ends stay exact, because index 0 and index `kinks` both leave no remainder and get no
 * offset. The points between swing to alternate sides, and their height shifts by at most half
 * that swing. `kinks` is a divisor and must be at least 1.
 */
function zigzag([x1, y1]: Point, [x2, y2]: Point, kinks: number, sway: number, random: () => number): Point[] {
  return times(kinks + 1, (index) => {
    const along = index / kinks;
    const off = index % kinks === 0 ? 0 : sway * (index % 2 ? 1 : -1) * (0.2 + random());
    return [x1 + (x2 - x1) * along + off, y1 + (y2 - y1) * along + (random() - 0.5) * Math.abs(off)];
  });
}

/**
 * One line is painted three times, from wide violet to narrow white, so the order makes the bright
 * core. A width of 17 gives strokes of 17, 10.54 and 5.78.
 */
function spark(points: readonly Point[], width: number): Markup {
  const line = `M${points.map((point) => point.map(Math.round).join(" ")).join("L")}`;
  const stroke = (color: number, share: number) =>
    path(line, { fill: "none", stroke: color, strokeWidth: width * share });
  return [stroke(VIOLET, 1), stroke(0xdcc4ff, 0.62), stroke(WHITE, 0.34)];
}

const bolt = animate(170, BOLT_HEIGHT + 20, 4, (time) => {
  const random = seeded(`bolt${time}`);
  const trunk = zigzag([0, -BOLT_HEIGHT / 2], [0, BOLT_HEIGHT / 2], 9, 17, random);
  // The filter keeps trunk points 2 and 5, but `map` counts them anew as 0 and 1. So the upper
  // fork leans right and the lower one left, both ending 96 below their root.
  const forks = trunk
    .filter((_, index) => index === 2 || index === 5)
    .map(([x, y], index) => spark(zigzag([x, y], [(index ? -1 : 1) * (40 + 22 * random()), y + 96], 4, 9, random), 5));
  return glow(alpha(VIOLET, 0.85), 12, forks, spark(trunk, 17 * (1 - time * 0.9)));
});

/**
 * The frames run from dense to faint. The storm plays them backwards to gather, holds the first,
 * then plays them forwards to part. Four frames of 55 make 220, where the hold starts, and its 440
 * ends at 660, where the parting starts.
 */
const stormCloud = animate(330, 130, 4, (time) => {
  const cloud = (x: number, y: number, width: number) =>
    luckyCloud(x, y, width, vertical(0x6b54b4, 0x2a1e58), 0xcdb4ff);
  const clouds = [cloud(-72, 6, -150), cloud(76, 8, 150), cloud(0, -6, 190)];
  return group({ opacity: 1 - time }, clouds);
});

/**
 * Takes the spot where the bolt lands and lifts the layer by half a bolt, as frames are placed by
 * their centre: for y 0 that is 46 - 165 = -119. Just the width is scaled, so the foot stays on
 * the ground, and a negative scale mirrors the bolt.
 */
function strike(x: number, y: number, delay: number, scale: number) {
  return { frames: bolt, x, y: y + GROUND - BOLT_HEIGHT / 2, sx: scale, delay };
}

/**
 * The top of a bolt that lands at y 0: 46 - 330 = -284.
 */
const CLOUD_Y = GROUND - BOLT_HEIGHT;
const scorch = shockwave("violet", 300);

/** A cloud gathers over the foes and strikes three times. */
export const thunderstorm: EffectRecipe = {
  ftime: 55,
  layers: [
    { frames: scorch, ...ON_GROUND, delay: 260 },
    { frames: scorch, x: -78, below: true, y: GROUND - 12, delay: 370, sx: 0.5, sy: 0.5 },
    { frames: scorch, x: 84, below: true, y: GROUND + 8, delay: 460, sx: 0.5, sy: 0.5 },
    strike(0, 0, 240, 1.3),
    strike(-78, -12, 350, -0.8),
    strike(84, 8, 440, 0.8),
    { frames: stormCloud.toReversed(), y: CLOUD_Y },
    { frames: stormCloud.slice(0, 1), y: CLOUD_Y, delay: 220, time: 440 },
    { frames: stormCloud, y: CLOUD_Y, delay: 660 },
  ],
};

/** Sparks that crawl over a body, thinner as the time goes on. */
export function arcs(time: number): Markup {
  const random = seeded(`crackle${time}`);
  return scatter(`arcs${time}`, 4, (angle) =>
    spark(zigzag(polar(0, 0, 14, angle), polar(0, 0, 54, angle + 30), 4, 7, random), 6 - 3 * time),
  );
}

/**
 * Star and sparks have five frames each, so they end together.
 */
export const crackle: EffectRecipe = { ftime: 55, layers: [impact("violet", 130), animate(130, 130, 5, arcs)] };

/** A turning seal on the ground. */
export function seal(tone: Tone, width: number, frames = 8): Picture[] {
  const { light, base } = shades(tone);
  // The margin of 8 holds the outer half of the widest line, which is 3.5.
  const radius = width / 2 - 8;
  return animate(width, Math.ceil(width * 0.46), frames, (time) => {
    // Called twice, wide in the base tone and then narrow in the light one, which gives the lines
    // a bright core. The shapes inherit their stroke from the group.
    const lines = (stroke: number, strokeWidth: number) =>
      group(
        { fill: "none", stroke, strokeWidth },
        circle(0, 0, radius, {}),
        circle(0, 0, radius * 0.8, { strokeDasharray: "14 8" }),
        star(0, 0, radius * 0.78, radius * 0.45, 6, {}),
      );
    const transform = `rotate(${time * 70}) scale(${0.6 + 0.4 * easeOut(time)})`;
    // The factor and the cap keep the seal solid for longer: whatever `swell` gives above about
    // 0.56 counts as full.
    const opacity = Math.min(1, 1.8 * swell(time * 0.9 + 0.1));
    return flat(
      group({ transform, opacity }, circle(0, 0, radius, { fill: halo(base, 0.6) }), lines(base, 7), lines(light, 3)),
    );
  });
}
