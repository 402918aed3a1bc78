/*
 * Draws ice: spikes that shoot out of the ground, a burst that sets somebody free, and a shower of
 * splinters. All of it is built from `crystal`, which stands on the origin, so a crystal can be
 * scaled and leaned without leaving the ground.
 */
import { WHITE } from "../../art/color";
import { animate } from "../../art/effects/animate";
import { halo, vertical } from "../../art/gradients";
import { glint } from "../../art/ornaments";
import { circle, group, type Markup, path } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { at, debris, flat, GROUND, impact, shockwave } from "./shapes";

const ICE = { pale: 0xe6fbff, base: 0x7fd8ff, deep: 0x2f8be6, rim: 0x1d5cae };

/** A crystal that stands on the origin. */
export function crystal(height: number, width: number): Markup {
  // The foot is narrower than the shoulder, which lies at 62% of the height. A crystal of 96 by 13
  // has its shoulder about 60 up.
  const [foot, shoulder] = [width * 0.6, -height * 0.62];
  return [
    path(`M${-foot} 0L${-width} ${shoulder}L0 ${-height}L${width} ${shoulder}L${foot} 0L0 ${width * 0.4}Z`, {
      fill: vertical(ICE.base, ICE.deep),
      stroke: ICE.rim,
      strokeWidth: 1.4,
      strokeLinejoin: "round",
    }),
    path(`M${-foot} 0L${-width} ${shoulder}L0 ${-height}L${width * 0.15} ${shoulder}L0 ${width * 0.4}Z`, {
      fill: vertical(WHITE, ICE.pale, ICE.base),
    }),
  ];
}

/** How tall the crystals stand in each frame: they shoot up, settle and sink. */
const GROWTH = [0.35, 1.12, 1, 1, 0.92, 0.7, 0.4];

const spikes = animate(130, 240, GROWTH.length, (time) => {
  // Rounding guards against a product that falls just short of a whole number, and the 0 covers a
  // step past the end of the list.
  const growth = GROWTH[Math.round(time * GROWTH.length)] ?? 0;
  // Stays at 0.94 for about two thirds of the time, then fades.
  return group(
    { opacity: Math.min(0.94, 3 * (1 - time)) },
    flat(circle(0, 0, 60, { fill: halo(ICE.base) })),
    at(-13, -3, -27, crystal(58 * growth, 9)),
    at(13, -3, 24, crystal(68 * growth, 10)),
    at(0, 2, 3, crystal(96 * growth, 13)),
    at(-16, 8, -52, crystal(30 * growth, 6)),
    at(17, 9, 55, crystal(27 * growth, 6)),
    glint(4, -82 * growth, 20 * (1 - time), ICE.base),
  );
});
/**
 * Shows the fourth frame, at full height, three times. Seven frames become nine, and the ice
 * stands a while before it sinks.
 */
const held = (frames: typeof spikes) =>
  frames.flatMap((frame, index) => (index === 3 ? [frame, frame, frame] : [frame]));

/** A row of ice crystals behind a breath of cold. */
export const iceSpikes: EffectRecipe = {
  ftime: 55,
  layers: [
    animate(110, 110, 3, (time) => circle(0, 0, 40 + 14 * time, { fill: halo(ICE.pale, 0.8 * (1 - time)) })),
    { frames: held(spikes), y: GROUND, impaleSpeed: 11, impaleDis: 46, impaleCount: 5 },
  ],
};

/** Crystals burst out of the ground and give somebody free. */
export const iceBirth: EffectRecipe = {
  ftime: 60,
  layers: [{ frames: shockwave("cyan", 150, 6), below: true }, { frames: spikes }],
};

/**
 * The splinters keep the proportions of 22 to 5 at whatever scale `debris` hands over.
 */
export const iceShatter: EffectRecipe = {
  ftime: 50,
  layers: [debris(170, 9, (scale) => crystal(22 * scale, 5 * scale), 7), impact("cyan", 120)],
};
