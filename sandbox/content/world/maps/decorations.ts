/*
 * Draws small looping animations and makes the records that place them on a map. Each drawing is a
 * function of a time within the loop, and most stagger their pieces by index so that these don't
 * move in step. The default export registers the frames under the names that decorate writes into
 * its records. The two cloud helpers need no frames from here.
 */
import { type MapEffectRecord, MapEffectType } from "@/world/map/MapData";
import { alpha, WHITE } from "../../art/color";
import { animate, swell } from "../../art/effects/animate";
import { sparkle } from "../../art/effects/sparkle";
import { halo, vertical } from "../../art/gradients";
import { circle, ellipse, path, polar, times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { effectSheets } from "../../widgets/effects/effectSheets";

/** Small animations that stand in the landscapes. */
const DECORATIONS = {
  fireflies: animate(150, 90, 16, (time) =>
    times(7, (index) => {
      // Spaced 19 apart from -57 to 57, with heights scattered by the remainder. Each circles its
      // place once per loop, so the end meets the start.
      const [x, y] = polar((index - 3) * 19, ((index * 31) % 50) - 25, 9, 360 * time + index * 77);
      const glow = 0.3 + 0.7 * swell((time + index / 7) % 1);
      return [circle(x, y, 9, { fill: halo(0x9affb0, glow) }), circle(x, y, 1.8, { fill: alpha(0xf4ffd8, glow) })];
    }),
  ),
  bubbles: animate(50, 170, 16, (time) =>
    times(5, (index) => {
      // Each bubble is a fifth of the loop ahead of the one before. As it ages it rises from y 76
      // to -74 and grows from radius 3 to 8.
      const age = (time + index / 5) % 1;
      const x = 9 * Math.sin(age * 9 + index * 2);
      return circle(x, 76 - 150 * age, 3 + 5 * age, {
        fill: alpha(WHITE, 0.16 * swell(age)),
        stroke: alpha(WHITE, 0.85 * swell(age)),
        strokeWidth: 1.3,
      });
    }),
  ),
  lava: animate(110, 80, 14, (time) => {
    const burst = swell(time);
    return [
      ellipse(0, 26, 26 + 24 * time, 7 + 5 * time, { fill: halo(0xfff0a0, 1 - time) }),
      ellipse(0, 24, 15 * burst, 13 * burst, { fill: vertical(0xfff2b0, 0xff8a2c) }),
      times(6, (index) => {
        // Six drops fan out from -60 to 60 degrees, while the squared term pulls them down like
        // gravity: at time 0.5 they are 25 out, 8.5 lower and half their size.
        const [x, y] = polar(0, 22, 50 * time, (index - 2.5) * 24);
        return circle(x, y + 34 * time * time, 4.4 * (1 - time), { fill: 0xffc04a });
      }),
    ];
  }),
  furnaceFire: animate(90, 90, 10, (time) =>
    times(3, (index) => {
      // The three tongues sway a third of a cycle apart. The same value moves the tip sideways and
      // up, between y -22 and -38.
      const lick = 8 * Math.sin(2 * Math.PI * (time + index / 3));
      const tongue = `M-20 40Q-26 8 ${lick - 4} ${-30 - lick}Q26 6 20 40Z`;
      return path(tongue, {
        fill: [0xff7a2c, 0xffc04a, 0xfff6c8][index],
        opacity: 0.85,
        transform: `translate(0 ${index * 8}) scale(${1 - index * 0.28})`,
      });
    }),
  ),
  dust: animate(120, 150, 14, (time) =>
    times(7, (index) => {
      // The rings widen upwards, from a half width of 9 at the bottom to 51 at the top, which
      // gives a funnel.
      const [turn, half] = [2 * Math.PI * (time + index * 0.17), 9 + index * 7];
      // One dash and gap measure 3.7 × half, and the offset runs through exactly two of them per
      // loop, so the spin has no jump.
      return ellipse(7 * Math.sin(turn), 60 - index * 19, half, 4 + index, {
        fill: "none",
        stroke: alpha(0xffeec4, 0.75 - index * 0.08),
        strokeWidth: 5,
        strokeDasharray: `${half * 2.4} ${half * 1.3}`,
        strokeDashoffset: -half * 3.7 * 2 * time,
      });
    }),
  ),
  glints: sparkle("gold", { size: 110, frames: 12 }),
  stars: sparkle("cyan", { size: 130, frames: 12 }),
};

/**
 * Shared by decorate and the export below; both must build the same name for a record to find its
 * frames.
 */
const sheetName = (decoration: string) => `land_${decoration}`;

/** The same decoration at several points of a landscape, beneath the figures. */
export function decorate(decoration: keyof typeof DECORATIONS, ...points: [x: number, y: number][]): MapEffectRecord[] {
  return points.map(([x, y]) => ({ type: MapEffectType.Element, name: sheetName(decoration), x, y, below: true }));
}

/**
 * Takes only heights, as these clouds have no x.
 */
export function driftingClouds(...heights: number[]): MapEffectRecord[] {
  return heights.map((y) => ({ type: MapEffectType.DriftingClouds, y }));
}

/** Clouds that well up round some points, beneath the figures. */
export function risingClouds(...points: [x: number, y: number][]): MapEffectRecord[] {
  return points.map(([x, y]) => ({ type: MapEffectType.RisingClouds, x, y }));
}

export default defineContent({
  animations: effectSheets(
    Object.fromEntries(
      Object.entries(DECORATIONS).map(([name, frames]) => [sheetName(name), { ftime: 90, layers: [frames] }]),
    ),
  ),
});
