/*
 * Describes the bamboo valley as a theme: colours, fixed shapes, and functions that place motifs
 * on a `Loop`. The motifs are drawn as soon as they are placed and take their chances from the
 * loop's one seeded sequence, so an added or reordered placement also changes the look of whatever
 * is placed after it on that loop. Depth comes from `y`, not from the order in the lists, because
 * `Loop.paint` sorts by it.
 */
import { WHITE } from "../../../art/color";
import { picture } from "../../../art/picture";
import { birds, pagoda } from "../../../art/scenery";
import { path, times } from "../../../art/svg";
import { at, level, pick, shifted } from "./brush";
import { crag, orb } from "./distance";
import { fence, pavilion, rock, stoneLantern } from "./landmarks";
import type { Theme } from "./landscape";
import { bamboo, bush, flowers, leafSpray, lotus, reeds } from "./plants";

/**
 * Ends the sky and also tints the crags and the mist, so that the feet of the mountains melt into
 * the horizon. Change it in one place only.
 */
const MIST = 0xe9f7e6;
const STONE = { light: 0xdfe6dc, base: 0xaebbb6, dark: 0x7d8f92 };
const LEAVES = { light: 0xd8f283, base: 0x62b947, dark: 0x2a7a48 };
const FAR_LEAVES = { light: 0xd5f0b4, base: 0x94d297, dark: 0x69b58f };
const NEAR_LEAVES = { light: 0x7cc657, base: 0x33904c, dark: 0x1b5f42 };
const MOSS = 0x8ccb55;

/** A bamboo valley under misty peaks, on a clear morning. */
export const bambooValley: Theme = {
  name: "bamboo",
  sky: [0x3f9fe6, [0.4, 0x84cff2], [0.7, 0xcdeff2], [0.92, MIST]],
  heavens: [orb(430, 400, 26, 0xfffdea, 0xfff6c8), birds(130, 420, 17, WHITE)],
  clouds: [WHITE, 0xd4ecfa],
  mist: MIST,
  // The two ranges of height do not overlap: the paler crags stand at -6 to -3 and the darker at
  // -2 to 0, so the pale ones are painted first and stay behind.
  peaks: (loop) => [
    ...loop.scatter(7, level(-6), level(-3), crag(250, { rock: 0x9ccbdc, mist: MIST }), [0.7, 1.1]),
    ...loop.scatter(4, level(-2), level(0), crag(290, { rock: 0x74b3c8, mist: MIST }), [0.7, 1.1]),
  ],
  hills(loop) {
    const style = { rock: 0x4f9c9c, mist: MIST, trees: { light: 0xb4e286, base: 0x5cb572, dark: 0x348768 } };
    return [
      loop.put(250, 0, crag(190, { ...style, summit: pagoda(0, 0, 70, 0x9a4436) })),
      loop.put(520, 0, crag(130, style)),
      loop.put(800, 0, crag(255, { ...style, waterfall: true })),
      loop.put(1090, 0, crag(160, style)),
    ];
  },
  fineFoliage: true,
  hedge: bush(FAR_LEAVES),
  // Each grove is built from back to front: pale, small bamboo about 22, full bamboo about 54,
  // bushes about 72. The grove at 30 spreads up to 135 to either side and so crosses the left
  // edge, where `Loop.paint` repeats it on the right.
  trees: (loop) => [
    ...[30, 640, 1130].flatMap((x) => [
      ...loop.clump(6, { x, y: 22, scale: 0.78 }, [135, 6], bamboo(FAR_LEAVES)),
      ...loop.clump(7, { x, y: 54 }, [95, 16], bamboo(LEAVES)),
      ...loop.clump(3, { x, y: 72, scale: 0.85 }, [120, 5], bush(LEAVES)),
    ]),
    loop.put(890, 52, pavilion(0x2f7f86, STONE), 0.9),
    loop.put(320, 58, fence(0xc9a864)),
    loop.put(420, 68, stoneLantern(STONE)),
    loop.put(220, 66, rock(STONE, MOSS)),
    loop.put(1340, 56, rock(STONE, MOSS), 1.5),
    loop.put(1390, 68, bush(LEAVES, 0xffd9ea), 0.9),
  ],
  landmark: pavilion(0x2f7f86, STONE),
  soil: { light: 0xc4e67f, base: 0x8bcd58, dark: 0x4ba350 },
  road: { light: 0xf8ecc6, base: 0xe8d29c, dark: 0xc0a070 },
  water: { light: 0xa6efe4, base: 0x4fcbd2, dark: 0x2b9cb4 },
  grass: [0x4fa546, 0x6dbb4c, 0xa9dc62],
  // The second scatter wraps `flowers` in a function so that each plant picks its own colour; a
  // pick made outside would give all 22 the same one.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(16, level(92), shifted(roadTop, -6), flowers(WHITE, 0x4fa546), [0.6, 0.8]),
    ...loop.scatter(22, shifted(roadBottom, 24), shifted(waterTop, -14), (roll) =>
      flowers(pick(roll, [WHITE, 0xffe36b, 0xffa9c9]), 0x3f9a48)(roll),
    ),
    ...loop.scatter(7, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE, MOSS), [0.5, 1]),
    ...loop.scatter(4, shifted(waterTop, -16), shifted(waterTop, -8), bush(LEAVES, WHITE), [0.7, 0.95]),
    ...loop.scatter(9, shifted(waterTop, 44), shifted(waterBottom, -24), lotus(LEAVES, 0xff7fae)),
    ...loop.scatter(9, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x3f9448, 0xf4eec0)),
  ],
  foreground: {
    bank: 0x1f6a45,
    motif: (roll) => [
      bush(NEAR_LEAVES)(roll),
      times(2, () => at(roll(-30, 30), -22, 1, leafSpray(roll, [0x2a7a48, 0x4aa84c, 0x33904c, 0x7cc657], -76))),
    ],
  },
  flake: picture(26, 10, () => path("M1 5Q10-1 25 5Q10 10 1 5Z", { fill: 0xa5dd5e })),
};
