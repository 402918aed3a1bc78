import { alpha, darken, lighten, mix, shades, type Tone } from "../art/color";
import { FULL_TURN, swell } from "../art/effects/animate";
import { glow } from "../art/filters";
import { halo, vertical } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { glint } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { pine } from "../art/scenery";
import { circle, ellipse, group, type Markup, path, polygon, rect, times } from "../art/svg";
import type { EffectRecipe } from "../widgets/effects/effectSheets";

/** What stands on an island, drawn round its foot and a hundred units wide. */
export type Body = (tone: Tone) => Markup;

const ROCK = 0x6f7f74;
const GRASS = 0x7fb35c;
const WOOD = 0x8a4a34;
const PAPER = 0xfff0c0;
const GLIMMER_FRAMES = 8;
const GLIMMER_TIME = 130;
const MOTES = 6;

/** The floating ground on which each building stands. */
function island(half: number): Markup {
  const cliff = polygon(
    [
      [-half, 0],
      [-half * 0.62, half * 0.26],
      [-half * 0.3, half * 0.22],
      [-half * 0.06, half * 0.42],
      [half * 0.26, half * 0.24],
      [half * 0.58, half * 0.3],
      [half, 0],
    ],
    { fill: vertical(ROCK, darken(ROCK, 0.45)) },
  );
  return [cliff, ellipse(0, 0, half, half * 0.2, { fill: vertical(lighten(GRASS, 0.2), darken(GRASS, 0.2)) })];
}

/** An upturned roof whose eaves are `half` from the middle. */
function roof(half: number, eave: number, height: number, tone: Tone): Markup {
  const { light, base, dark } = shades(tone);
  const ridge = half * 0.42;
  const slope = `M${-half} ${eave - 4}Q${-half * 0.72} ${eave - 2} ${-ridge} ${eave - height}H${ridge}Q${half * 0.72} ${eave - 2} ${half} ${eave - 4}Q${half * 0.9} ${eave + 3} ${half * 0.8} ${eave + 3}H${-half * 0.8}Q${-half * 0.9} ${eave + 3} ${-half} ${eave - 4}Z`;
  return [
    path(slope, { fill: vertical(light, base, dark), stroke: darken(dark, 0.3), strokeWidth: 0.8 }),
    rect(-ridge - 3, eave - height - 2.4, 2 * ridge + 6, 3.4, { rx: 1.7, fill: lighten(light, 0.3) }),
  ];
}

function walls(half: number, floor: number, height: number): Markup {
  const pillars = 5;
  return [
    rect(-half, floor - height, 2 * half, height, { fill: vertical(darken(WOOD, 0.25), WOOD) }),
    times(pillars - 1, (index) => {
      const x = -half + ((index + 0.5) * 2 * half) / (pillars - 1);
      return rect(x - half * 0.14, floor - height * 0.82, half * 0.28, height * 0.62, { rx: 1, fill: PAPER });
    }),
    times(pillars, (index) =>
      rect(-half + (index * 2 * half) / (pillars - 1) - 1.4, floor - height, 2.8, height, { fill: 0xb0452e }),
    ),
    rect(-half - 5, floor - 2, 2 * half + 10, 5, { rx: 1.5, fill: vertical(0xe9e2cf, 0xa9a48f) }),
  ];
}

/** A hall with so many roofs, and its sign. */
export const hall =
  (storeys: number, half: number, sign: Subject): Body =>
  (tone) => [
    times(storeys, (storey) => {
      const floor = -3 - storey * 27;
      const reach = half * (1 - 0.24 * storey);
      return [walls(reach * 0.74, floor, 20), roof(reach, floor - 18, 15, tone)];
    }),
    emblem(sign, 0, -9, 17, "gold"),
  ];

const swordPool: Body = (tone) => {
  const { light, base, dark } = shades(tone);
  const sword = (x: number, height: number) =>
    group(
      { transform: `translate(${x} 0)` },
      polygon(
        [
          [-2.6, 0],
          [-2.6, -height],
          [2.6, -height],
          [2.6, 0],
        ],
        { fill: vertical(light, 0xffffff, base) },
      ),
      rect(-7, -height - 3, 14, 3.4, { rx: 1.4, fill: 0xe0b050 }),
      rect(-1.7, -height - 14, 3.4, 12, { rx: 1.4, fill: 0x6a3a22 }),
    );
  return [
    ellipse(0, -5, 38, 12, { fill: 0xd8d2bf }),
    ellipse(0, -6, 33, 9, { fill: vertical(dark, base, light) }),
    glow(alpha(light, 0.9), 4, sword(-17, 34), sword(17, 40), sword(0, 58)),
    ellipse(0, -2, 30, 5, { fill: alpha(light, 0.5) }),
  ];
};

const greatTree: Body = (tone) => {
  const { light, base, dark } = shades(tone);
  const crowns = [
    [-24, -44, 18],
    [24, -46, 19],
    [-12, -62, 19],
    [14, -66, 18],
    [0, -50, 22],
  ] as const;
  return [
    path("M-9 0Q-5-20-14-38L-9-40Q-2-28 0-44L4-42Q3-26 13-40L17-37Q7-20 10 0Z", { fill: vertical(0x9a6a48, 0x5c3822) }),
    crowns.map(([x, y, r]) => circle(x, y + 2, r, { fill: mix(base, dark, 0.45) })),
    crowns.map(([x, y, r]) => circle(x, y, r * 0.9, { fill: vertical(light, base) })),
    times(9, (index) => circle(-30 + index * 7.4, -46 - ((index * 17) % 26), 2.6, { fill: 0xffd257 })),
  ];
};

const altar: Body = (tone) => {
  const { light, base } = shades(tone);
  const terrace = (half: number, floor: number) =>
    rect(-half, floor - 11, 2 * half, 11, {
      rx: 2,
      fill: vertical(0xf1ead6, 0x9d9884),
      stroke: 0x77735f,
      strokeWidth: 0.6,
    });
  const column = (x: number) => [
    rect(x - 3, -86, 6, 64, { fill: vertical(0xd2563c, 0x7c2a1c) }),
    circle(x, -90, 5, { fill: vertical(light, base) }),
  ];
  return [
    [-38, 38].map(column),
    terrace(46, 0),
    terrace(36, -11),
    terrace(26, -22),
    glow(alpha(light, 0.9), 5, emblem("emoji:fire", 0, -58, 30)),
    path("M-15-46H15L9-33H-9Z", { fill: vertical(0xf2c65a, 0x8a5a14) }),
  ];
};

const tower: Body = (tone) => [hall(3, 44, "crossed-swords")(tone), glint(0, -92, 7, 0xfff0b0)];

type Building = readonly [body: Body, tone: Tone, width: number, height: number, units: number, tall?: number];

/** By the number of the picture: what stands there, its colour, its size, its width in units, and its height if it is tall. */
const BODIES: Record<number, Building> = {
  1: [tower, "violet", 172, 134, 122, 98],
  2: [swordPool, "cyan", 128, 154, 100],
  3: [hall(1, 52, "chest"), "gold", 152, 184, 122],
  4: [hall(2, 50, "open-book"), "blue", 180, 184, 118],
  5: [altar, "red", 200, 294, 112],
  6: [greatTree, "pink", 180, 174, 112, 88],
  7: [hall(1, 42, "high-shot"), "jade", 120, 194, 100],
};

/** The name of the building stands below its ground. */
const GROUND = 52;

function drawn(number: number): Picture {
  const [body, tone, width, height, units, tall = 0] = BODIES[number] ?? [tower, "gold", 160, 160, 110];
  const scale = width / units;
  const fitting = Math.min(1, (height - GROUND) / (scale * tall));
  const transform = `translate(${width / 2} ${height - GROUND}) scale(${scale})`;
  const half = units * 0.47;
  return picture(width, height, () => [
    circle(width / 2, height - GROUND - width * 0.2, width * 0.48, { fill: halo(shades(tone).light, 0.4) }),
    group(
      { transform },
      island(half),
      pine(-half * 0.82, 1, 24, 0x3f7a4c),
      group({ transform: `scale(${fitting})` }, body(tone)),
      pine(half * 0.8, 3, -17, 0x4d8a52),
    ),
  ]);
}

/** Motes of light that rise over a building. Loops. */
function glimmer(number: number): Picture[] {
  const [, tone, width, height] = BODIES[number] ?? [tower, "gold", 160, 160];
  return times(GLIMMER_FRAMES, (frame) => {
    const time = frame / GLIMMER_FRAMES;
    return picture(width, height, () =>
      times(MOTES, (index) => {
        const age = (time + index / MOTES) % 1;
        const x = width * (0.5 + 0.36 * Math.sin(index * 2.4) + 0.03 * Math.sin(FULL_TURN * age));
        return glint(x, height * (0.72 - 0.6 * age), width * 0.05 * swell(age), shades(tone).light);
      }),
    );
  });
}

export const buildingPictures: Record<string, Picture> = Object.fromEntries(
  Object.keys(BODIES).map((number) => [`familybuild_${number}`, drawn(Number(number))]),
);

/** The same building with light about it. */
export const buildingEffect = (number: number): EffectRecipe => ({
  ftime: GLIMMER_TIME,
  resolution: 1.5,
  layers: [{ frames: [drawn(number)], time: GLIMMER_FRAMES * GLIMMER_TIME }, glimmer(number)],
});
