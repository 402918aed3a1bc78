/*
 * Describes a snowy mountain scene as a Theme: colours, plus functions that return the drawings of
 * each layer. The stars and craters are built once, when the module loads, while a motif such as
 * the snow drift rolls its shape anew on each call. The layer functions receive a loop and use its
 * put, scatter and clump to pair motifs with positions and scales; the landmark receives just a
 * roller, so it calls its motifs itself.
 */
import { alpha, WHITE } from "../../../art/color";
import { halo, vertical } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { pagoda } from "../../../art/scenery";
import { circle, ellipse, path, times } from "../../../art/svg";
import { at, dice, level, type Motif, shifted } from "./brush";
import { alp, crag, orb } from "./distance";
import { crystals, fence, gate, lanternPost, rock, stoneLantern } from "./landmarks";
import type { Theme } from "./landscape";
import { broadTree, bush, fir, reeds } from "./plants";

/**
 * Doubles as the last sky stop and as the haze handed to the alps and crags, so distant land fades
 * into the colour of the horizon.
 */
const MIST = 0xa9c4ee;
const SNOW = { light: WHITE, base: 0xdfebfc, dark: 0x9fb8e6 };
const FAR_SNOW = { light: 0xe2edfd, base: 0xbfd3f4, dark: 0x97b2e4 };
const STONE = { light: 0xa9b8dc, base: 0x7585b4, dark: 0x505e90 };
const PLUM = { light: 0xfff0f4, base: 0xf2607c, dark: 0xb02f5c };
const MOON = { x: 390, y: 425, radius: 44 };

const starRoll = dice("stars");
const stars = times(130, () =>
  circle(starRoll(4, 764), starRoll(0, 540), starRoll(0.5, 1.5), { fill: alpha(WHITE, starRoll(0.4, 1)) }),
);
/**
 * Offsets are measured from the moon's middle and must stay on its disc: the larger crater lies
 * about 18 out and has radius 19, so it reaches 37 of the 44.
 */
const craters = at(MOON.x, MOON.y, 1, [
  circle(-14, -12, 13, { fill: halo(0xc9d2e6, 0.8) }),
  circle(14, 12, 19, { fill: halo(0xc9d2e6, 0.7) }),
]);

/**
 * Both upper curves meet at the crest (-6, -20), and only the width is rolled. With half = 50 the
 * outline runs from -50 over the crest to 50, then sags slightly below the ground line on its way
 * back.
 */
const drift: Motif = (roll) => {
  const half = roll(40, 70);
  return path(`M${-half} 0Q${-half * 0.4} -8 -6 -20Q${half * 0.3} -28 ${half} 0Q0 8 ${-half} 0Z`, {
    fill: vertical(WHITE, [0.6, SNOW.base], alpha(SNOW.dark, 0.7)),
  });
};
/**
 * The blue ellipse sits 3 lower and comes first, so the pale one covers all but a rim that reads
 * as the thickness of the ice.
 */
const floe: Motif = () => [ellipse(0, 3, 26, 7, { fill: 0x86b6e8 }), ellipse(0, 0, 26, 7, { fill: 0xeef6ff })];

/** A mountain pass deep in snow, under a full moon. */
export const snowPass: Theme = {
  name: "snow",
  sky: [0x111c52, [0.4, 0x233f8e], [0.7, 0x4c76c4], [0.94, MIST]],
  heavens: [stars, orb(MOON.x, MOON.y, MOON.radius, 0xfffbe8, 0x9fc4ff), craters],
  clouds: [0x7794d8, 0x4262b0],
  mist: MIST,
  peaks: (loop) => [
    ...loop.scatter(6, level(-6), level(-3), alp(200, { light: 0xa9c2f0, dark: 0x6485cc }, MIST), [0.75, 1.1]),
    ...loop.scatter(3, level(-2), level(0), alp(250, { light: 0xf2f7ff, dark: 0x6f8cd2 }, MIST), [0.8, 1.12]),
  ],
  hills: (loop) => [
    loop.put(200, 0, crag(150, { rock: 0x4560a8, mist: MIST, trees: SNOW, summit: pagoda(0, 0, 84, 0x27336c) })),
    loop.put(860, 0, crag(190, { rock: 0x4560a8, mist: MIST, trees: SNOW })),
    ...loop.scatter(26, level(-16), level(0), fir(0x5878ba, FAR_SNOW), [0.25, 0.45]),
  ],
  hedge: drift,
  trees: (loop) => [
    ...[20, 620, 1210].flatMap((x) => [
      ...loop.clump(4, { x, y: 24, scale: 0.68 }, [160, 5], fir(0x41689c, FAR_SNOW)),
      ...loop.clump(3, { x, y: 56, scale: 1.1 }, [100, 14], fir(0x1f5670, SNOW)),
    ]),
    loop.put(920, 58, gate(0xc4d6f4, STONE)),
    loop.put(390, 60, broadTree(PLUM, 0x40305a), 0.62),
    ...[220, 1400].map((x) => loop.put(x, 70, lanternPost(0.9))),
    ...[780, 1060].map((x) => loop.put(x, 72, stoneLantern(STONE, WHITE))),
    loop.put(300, 56, fence(0x6a5a78), 0.85),
    ...loop.scatter(4, level(68), level(76), rock(STONE, WHITE), [0.6, 0.9]),
  ],
  landmark: (roll) => [at(-34, -8, 0.62, fir(0x1f5670, SNOW)(roll)), at(16, 0, 0.72, gate(0xc4d6f4, STONE)(roll))],
  soil: { light: 0xeaf3ff, base: 0xcfdff8, dark: 0x93aee2 },
  road: { light: 0xc6d2ee, base: 0xa5b5de, dark: 0x8092c6 },
  water: { light: 0x9fe2f6, base: 0x4f96dc, dark: 0x2f56ac },
  grass: [0xf4f9ff, 0xa9bfe8, 0xdfebfc],
  // Offsets from the shore curves keep things on their own ground. Drifts stop 12 above the water;
  // a floe at the largest scale reaches (3 + 7) * 1.2 = 12 below its point, inside the margin of
  // 18 at the lower shore.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(12, shifted(roadTop, -2), shifted(roadTop, 8), drift, [0.5, 0.8]),
    ...loop.scatter(14, shifted(roadBottom, 8), shifted(waterTop, -12), drift),
    ...loop.scatter(7, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE, WHITE), [0.55, 1]),
    ...loop.scatter(6, shifted(waterTop, -20), shifted(waterTop, -8), crystals(0x7fe4ff), [0.7, 1.1]),
    ...loop.scatter(14, shifted(waterTop, 36), shifted(waterBottom, -18), floe, [0.4, 1.2]),
    ...loop.scatter(7, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x6c80b8, WHITE)),
  ],
  foreground: { bank: 0x4a64ac, motif: bush({ light: 0xeaf3ff, base: 0x9db8ea, dark: 0x3c579e }) },
  flake: picture(14, 14, () => [circle(7, 7, 7, { fill: halo(WHITE) }), circle(7, 7, 2.6, { fill: WHITE })]),
};
