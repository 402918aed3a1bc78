/*
 * Draws what bosses and poison bring: a quake with cracks, dust and stones, a cloud of venom with
 * a skull, bubbles over a poisoned body, and a meteor with its trail. Frames are made once when
 * the module loads, and the recipes lay them out in space and time. `rock` serves both as the
 * quake's debris and as the meteor.
 */
import { alpha, shades, WHITE } from "../../art/color";
import { animate } from "../../art/effects/animate";
import { glow } from "../../art/filters";
import { vertical } from "../../art/gradients";
import { icon } from "../../art/icon";
import { circle, group, path, polar } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { at, billow, debris, flat, GROUND, ON_GROUND, puff, scatter, shockwave } from "./shapes";

const DUST = { dark: 0x9c7c52, base: 0xc9a877, light: 0xecd9b4 };
const VENOM = 0x7ccf2e;
/**
 * The moment of the blow. Cracks, ring, dust and stones all count from it, so the quake can be
 * moved as a whole.
 */
const QUAKE_LANDS = 260;

const rock = (scale: number) =>
  path("M-9 -4L-2 -11L8 -7L11 4L2 10L-8 7Z", {
    transform: `scale(${scale})`,
    fill: vertical(0xb99a72, 0x6b4f36),
    stroke: 0x3a2818,
    strokeWidth: 1.5,
  });

const cracks = animate(380, 170, 4, (time) => {
  const crack = (angle: number, luck: number) => {
    // The corners swing by turns 6 degrees to one side and 7 to the other, which makes the crack
    // jagged. Luck sets its length, between 120 and 180.
    const corners = [0.1, 0.35, 0.55, 0.8, 1].map((along, index) =>
      polar(0, 0, along * (120 + 60 * luck), angle + (index % 2 ? 7 : -6)),
    );
    const line = `M${corners.join("L")}`;
    // The wide dark line lies under the narrow bright one and shows as the crack's edges.
    return [path(line, { stroke: 0x3a2414, strokeWidth: 9 }), path(line, { stroke: 0xffa030, strokeWidth: 3.5 })];
  };
  return flat(group({ fill: "none", opacity: 1 - time }, scatter("cracks", 9, crack)));
});

/** The ground splits round the boss. */
export const quake: EffectRecipe = {
  ftime: 60,
  layers: [
    { frames: cracks.slice(0, 1), ...ON_GROUND, delay: QUAKE_LANDS, time: 300 },
    { frames: cracks, ...ON_GROUND, delay: QUAKE_LANDS + 300 },
    { frames: shockwave("orange", 240), ...ON_GROUND, delay: QUAKE_LANDS, sx: 2, sy: 2 },
    ...dustClouds(),
    { frames: debris(220, 12, rock), y: GROUND - 20, delay: QUAKE_LANDS, sx: 1.5, sy: 1.5 },
  ],
};

/**
 * A declaration and not a constant, because `quake` calls it further up while the module loads.
 * Both sides share the frames and drift outwards, from 70 to 160.
 */
function dustClouds() {
  const frames = billow(DUST, 120);
  return [-1, 1].map((side) => ({ frames, x: side * 70, y: GROUND - 10, movex: side * 90, delay: QUAKE_LANDS }));
}

const fumes = billow(shades(VENOM), 150);
const skull = animate(80, 80, 5, (time) =>
  group({ opacity: 1 - time ** 2 }, glow(0x1f4a10, 6, icon("skull-crossed-bones", 0, 0, 52 + 14 * time, 0xe9ffc2))),
);

/**
 * The three clouds reuse the same frames. The delays of 160, 240 and 320 and the mirrored second
 * one keep them from looking alike, and the skull rises once all have begun.
 */
export const venomCloud: EffectRecipe = {
  ftime: 80,
  layers: [
    { frames: shockwave(VENOM, 220), ...ON_GROUND, delay: 160 },
    { frames: fumes, x: -42, y: 16, delay: 160, alpha: 0.85 },
    { frames: fumes, x: 44, y: 12, delay: 240, sx: -1, alpha: 0.85 },
    { frames: fumes, y: -22, delay: 320, alpha: 0.85 },
    { frames: skull, y: -50, movey: -40, delay: 420 },
  ],
};

/** Bubbles that rise from a poisoned body. */
export const poisoned = animate(90, 130, 8, (time) =>
  scatter("poison", 7, (angle, luck) =>
    circle(angle / 6 - 30, 36 - luck * 40 - time * 50, (3 + 5 * luck) * (0.6 + time * 0.6), {
      fill: alpha(VENOM, 0.7),
      stroke: 0xe9ffc2,
      strokeWidth: 1.5,
      opacity: 1 - time ** 3,
    }),
  ),
);

export const meteor = animate(110, 110, 4, (time) => [
  puff(0, 0, 50, "violet"),
  at(0, 0, time * 360, glow(0xe0b8ff, 8, rock(2.4)), circle(-6, -6, 4, { fill: alpha(WHITE, 0.6) })),
]);

/**
 * Each puff fades and shrinks together, from a radius of 28 towards 8.
 */
export const meteorTrail = animate(64, 64, 5, (time) =>
  group({ opacity: 0.6 * (1 - time) }, puff(0, 0, 28 * (1 - time * 0.7), "violet")),
);
