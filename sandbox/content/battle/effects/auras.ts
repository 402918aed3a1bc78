/** What stays round a body for as long as a buff is in force. All loop, round the middle of the body. */
import { alpha, shades, WHITE } from "../../art/color";
import { animate, FULL_TURN, swell } from "../../art/effects/animate";
import { radial } from "../../art/gradients";
import { glint } from "../../art/ornaments";
import { ellipse, group, times } from "../../art/svg";
import type { EffectRecipe } from "../../widgets/effects/effectSheets";
import { shining, sword } from "./blades";
import { crystal } from "./frost";
import { at, scatter } from "./shapes";
import { arcs } from "./thunder";

const BODY = { rx: 54, ry: 82 };

/** A bell of golden light. */
export const goldenBody: EffectRecipe = {
  ftime: 80,
  layers: [
    animate(140, 190, 8, (time) => {
      const { light, base } = shades("gold");
      const glass = radial(alpha(light, 0), [0.62, alpha(base, 0.12)], [0.88, alpha(base, 0.5)], alpha(light, 0.9));
      const sheen = (index: number) => {
        const y = BODY.ry * (1 - 2 * ((index / 3 + time) % 1));
        const rx = BODY.rx * Math.sqrt(Math.max(0, 1 - (y / BODY.ry) ** 2));
        return ellipse(0, y, rx, rx * 0.2, { fill: "none", stroke: alpha(light, 0.75), strokeWidth: 2 });
      };
      return [
        ellipse(0, 0, BODY.rx, BODY.ry, { fill: glass, stroke: light, strokeWidth: 1.5 }),
        times(3, sheen),
        glint(-26, -50, 12 + 6 * swell(time), WHITE),
      ];
    }),
  ],
};

const SWORDS = 3;

/** Small swords that circle the hero. */
export const swordRing: EffectRecipe = {
  ftime: 60,
  layers: [
    animate(200, 170, 8, (time) =>
      times(SWORDS, (index) => {
        const turn = (FULL_TURN * (index + time)) / SWORDS;
        const nearness = 0.85 + 0.15 * Math.sin(turn);
        const place = at(72 * Math.cos(turn), 42 + 20 * Math.sin(turn), 0, shining(sword(76 * nearness)));
        return group({ opacity: nearness }, place);
      }),
    ),
  ],
};

/** Sparks that crawl over an armour. */
export const stormArmour: EffectRecipe = {
  ftime: 70,
  layers: [animate(150, 170, 5, (time) => group({ transform: "scale(1.1 1.35)" }, arcs(time)))],
};

const ICICLES = [
  { x: -34, y: 62, turn: -24, height: 36 },
  { x: 34, y: 62, turn: 24, height: 40 },
  { x: -16, y: 70, turn: -12, height: 24 },
  { x: 18, y: 71, turn: 14, height: 22 },
];

/** Ice that grips the feet of somebody whose armour has grown brittle, and frost that rises from it. */
export const frostbite: EffectRecipe = {
  ftime: 80,
  layers: [
    animate(150, 160, 8, (time) => [
      ICICLES.map(({ x, y, turn, height }) => at(x, y, turn, crystal(height, height / 5))),
      scatter("frostbite", 7, (angle, luck) => {
        const age = (time + luck) % 1;
        return glint((angle / 180 - 1) * 56, 48 - 100 * age, 18 * swell(age), 0x8fdcff);
      }),
    ]),
  ],
};
