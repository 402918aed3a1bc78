/*
 * Draws the effects made of blades: sword cuts for five directions, a wheel of swords behind the
 * caster, and a rain of swords. Pictures are drawn once and then shared by many layers, which
 * differ only in place, angle and delay. One `sword` with its point at the origin serves them all,
 * so placing a sword means placing its point. In the rain, everything is timed back from the
 * moment a sword lands.
 */
import { alpha, mix, shades, type Tone, WHITE } from "../../art/color";
import { animate, easeOut, swell } from "../../art/effects/animate";
import { crescent } from "../../art/effects/crescent";
import { glow } from "../../art/filters";
import { vertical } from "../../art/gradients";
import type { Picture } from "../../art/picture";
import { circle, group, type Markup, path, rect, times } from "../../art/svg";
import type { EffectRecipe, LayerRecipe } from "../../widgets/effects/effectSheets";
import { at, GROUND, impact, ON_GROUND, shockwave } from "./shapes";

/** The degrees by which art that points right is turned, by direction. */
const TURNS = { 1: 80, 2: 28, 3: 0, 4: -28, 5: -80 };
const CUT_REACH = 22;
/**
 * The first stroke waits this long and each further one 70 more, so a double cut starts at 100 and
 * 170.
 */
const CUT_DELAY = 100;

/** A blade's arc, cutting downwards on the right. */
function arc(tone: Tone): Picture[] {
  const { light, base } = shades(tone);
  return animate(200, 200, 6, (time) => {
    const head = 100 + 72 * easeOut(time);
    // The head runs ahead quickly and slows down, while the tail starts slowly and speeds up:
    // halfway it has only come to -8 + 140 * 0.25 = 27. The arc therefore grows long first and is
    // then eaten up from behind.
    const tail = -8 + 140 * time ** 2;
    const thickness = 34 * (1 - time * 0.7);
    return group(
      { transform: "scale(1.05 .9)", opacity: 1 - time ** 3 },
      glow(
        alpha(base, 0.8),
        6,
        crescent(84, thickness * 1.3, tail - 10, head, { fill: alpha(base, 0.75) }),
        crescent(83, thickness * 0.85, tail, head, { fill: light }),
        crescent(82, thickness * 0.5, tail + 8, head, { fill: WHITE }),
        crescent(44, 3, tail + 16, head - 18, { fill: light }),
      ),
    );
  });
}

/** One or more strokes towards the foe, each downwards (1) or upwards (-1). */
export function cuts(tone: Tone, ...strokes: (1 | -1)[]): EffectRecipe {
  const frames = arc(tone);
  // Gives one layer for each stroke in a direction. They share the same frames, and an `sy` of -1
  // mirrors the arc so that it cuts upwards.
  const facing = (angle: number) =>
    strokes.map((sy, index) => {
      const radians = (angle * Math.PI) / 180;
      // Pushes the arc from the middle towards the foe. For direction 1, at 80 degrees, that is
      // about 4 to the right and 22 down.
      const place = { x: CUT_REACH * Math.cos(radians), y: CUT_REACH * Math.sin(radians) };
      return { frames, ...place, angle, sy, delay: CUT_DELAY + index * 70 };
    });
  const directions = Object.entries(TURNS).map(([direction, angle]) => [direction, facing(angle)]);
  return { ftime: 42, directions: Object.fromEntries(directions) };
}

/** A sword of light whose point is at the origin, facing down. */
export function sword(length: number): Markup {
  const { light, base, dark } = shades("gold");
  // The sword below is drawn 100 long, from its point at 0 to the end of the knob at -100, so this
  // scale makes `length` its true length.
  return group(
    { transform: `scale(${length / 100})`, stroke: dark, strokeWidth: 0.9, strokeLinejoin: "round" },
    path("M0 0L-6.5 -13L-5 -72H5L6.5 -13Z", { fill: vertical(mix(light, base, 0.5), light, WHITE) }),
    path("M0 -6V-72", { stroke: base }),
    rect(-2.4, -94, 4.8, 18, { fill: 0xb92f27 }),
    path("M-15 -82Q-8 -75 0 -80Q8 -75 15 -82Q13 -70 0 -69Q-13 -70 -15 -82Z", { fill: base }),
    circle(0, -96, 4, { fill: base }),
  );
}

export const shining = (...content: Markup[]) => glow(alpha(0xffc933, 0.9), 8, content);

/** A sword with its point in the middle of the picture: first falling, with a streak behind it, then fading. */
function fallingSword(length: number): { falling: Picture[]; fading: Picture[] } {
  // The point is in the middle and the streak reaches 1.6 lengths above it, so the picture has to
  // be 3.2 lengths high. Both sets have the same size, which keeps the sword in place when one
  // takes over from the other.
  const [width, height] = [length * 0.5, length * 3.2];
  const streak = rect(-length * 0.06, -length * 1.6, length * 0.12, length * 1.2, {
    fill: vertical(alpha(0xffd966, 0), alpha(0xffd966, 0.85)),
  });
  // One frame is enough for the fall, since the layer itself moves.
  return {
    falling: animate(width, height, 1, () => [streak, shining(sword(length))]),
    fading: animate(width, height, 3, (time) => group({ opacity: 1 - time }, shining(sword(length)))),
  };
}

/** A wheel of swords that opens behind the caster. */
export const swordWheel: EffectRecipe = {
  ftime: 55,
  layers: [
    {
      y: -26,
      frames: animate(280, 280, 8, (time) => {
        // The nine blades fan out from the upright one, number 4, to 100 degrees on either side.
        // The inner half turn makes the points face outwards, as `sword` points down.
        const blade = (index: number) =>
          at(
            0,
            0,
            (index - 4) * 25 * easeOut(time * 1.6 > 1 ? 1 : time * 1.6 + 0.1),
            at(0, -104 - 26 * time, 180, sword(62)),
          );
        return group({ opacity: Math.min(1, 2 * swell(time * 0.88 + 0.1)) }, shining(times(9, blade)));
      }),
    },
  ],
};

const FALL = { time: 150, height: 380 };
/** Where the small swords strike, in their order. */
const STRIKES = [
  [-70, 6],
  [84, -18],
  [-18, 34],
  [130, 20],
  [-118, -16],
  [36, -34],
  [62, 40],
  [-52, -30],
  [-104, 36],
  [112, -4],
] as const;

function swordRainLayers(): LayerRecipe[] {
  const [small, great] = [fallingSword(96), fallingSword(230)];
  const [ripple, spark] = [shockwave("gold", 90, 5), impact("gold", 190, 6)];
  const strike = (art: typeof small, x: number, y: number, lands: number, lean: number): LayerRecipe[] => {
    // Going back along the lean gives the start of the flight. At 14 degrees, `movex` is about
    // -95, so the sword starts 95 to the right and 380 above and comes down exactly on its mark,
    // in line with its blade.
    const movex = -FALL.height * Math.tan((lean * Math.PI) / 180);
    const flight = { x: x - movex, y: y - FALL.height, movex, movey: FALL.height };
    // The three layers follow without a break: the fall ends at `lands`, the sword then stands for
    // 150, and after that it fades.
    return [
      { frames: art.falling, ...flight, angle: lean, delay: lands - FALL.time, time: FALL.time },
      { frames: art.fading.slice(0, 1), x, y, angle: lean, delay: lands, time: 150 },
      { frames: art.fading, x, y, angle: lean, delay: lands + 150 },
    ];
  };
  return [
    { frames: shockwave("gold", 380), ...ON_GROUND, delay: 660 },
    ...STRIKES.flatMap(([x, y], index) => {
      // The small swords land from 260 to 260 + 9 * 34 = 566, so all are down before the great one
      // lands at 660.
      const lands = 260 + index * 34;
      return [
        { frames: ripple, below: true, x, y: y + GROUND, delay: lands },
        ...strike(small, x, y + GROUND, lands, 14),
      ];
    }),
    ...strike(great, 0, GROUND, 660, 0),
    { frames: spark, y: GROUND - 16, delay: 660 },
  ];
}

/** Ten swords rain on the foes, and a great one after them. */
export const swordRain: EffectRecipe = { ftime: 50, layers: swordRainLayers() };
