/*
 * Describes one theme as data: colours, sky, and functions that place things on a loop for each
 * layer. The painting code in `landscape` calls these functions, passing the road and water curves
 * to the one for the ground. Nearly everything is drawn by shared motifs coloured here; only the
 * petal and the flake are shapes of its own. The same blossom tones serve the large trees and the
 * bushes by the water, and a paler set serves the distant trees and the hedge.
 */
import { alpha, WHITE } from "../../../art/color";
import { horizontal } from "../../../art/gradients";
import { picture } from "../../../art/picture";
import { birds, pagoda } from "../../../art/scenery";
import { ellipse, path } from "../../../art/svg";
import { level, type Motif, shifted } from "./brush";
import { crag, orb } from "./distance";
import { boat, fence, lanternPost, pavilion, rock } from "./landmarks";
import type { Theme } from "./landscape";
import { broadTree, bush, flowers, lotus, reeds } from "./plants";

/**
 * The sky ends in this colour and the crags fade into it, so the horizon shows no seam.
 */
const MIST = 0xffdfb8;
const STONE = { light: 0xf8dcc8, base: 0xc5a5a6, dark: 0x8e7390 };
const BLOSSOM = { light: 0xfff3f2, base: 0xffa9c4, dark: 0xdd6396 };
const FAR_BLOSSOM = { light: 0xffeadc, base: 0xfdc0bc, dark: 0xeb9cae };
const LEAVES = { light: 0xeeea88, base: 0x93b84e, dark: 0x4f8450 };
const BARK = 0x6b3c42;

/**
 * Turns by no more than 35 degrees either way, so the petals look as if they lie flat on the
 * ground or the water.
 */
const petal: Motif = (roll) =>
  ellipse(0, 0, 3.6, 1.9, { fill: alpha(0xffc4d6, 0.95), transform: `rotate(${roll(-35, 35)})` });

/** Peach orchards along a river, at sunset. */
export const peachRiver: Theme = {
  name: "peach",
  sky: [0x6a63c4, [0.3, 0xbf7fc8], [0.52, 0xfb9fa0], [0.72, 0xffc58a], [0.92, MIST]],
  heavens: [orb(340, 470, 46, 0xfff6d2, 0xffdf8e), birds(110, 430, 18, 0x8a4a78)],
  clouds: [0xffd9c0, 0xf795ae],
  mist: MIST,
  peaks: (loop) => [
    ...loop.scatter(7, level(-6), level(-3), crag(170, { rock: 0xe79fb0, mist: MIST }), [0.7, 1.1]),
    ...loop.scatter(3, level(-2), level(0), crag(240, { rock: 0xc585b4, mist: MIST }), [0.7, 1.1]),
  ],
  // The summit and the waterfall are each given to a single crag; the one at 600 has neither and
  // stays low between them.
  hills(loop) {
    const style = { rock: 0x96639f, mist: MIST, trees: { light: 0xffdfe0, base: 0xf79dbb, dark: 0xc9689c } };
    return [
      loop.put(170, 0, crag(170, { ...style, summit: pagoda(0, 0, 88, 0x63396c) })),
      loop.put(600, 0, crag(115, style)),
      loop.put(900, 0, crag(225, { ...style, waterfall: true })),
    ];
  },
  hedge: bush(FAR_BLOSSOM),
  // The scattered trees make a distant orchard: higher up at y 16 to 24, paler, and at 0.36 to
  // 0.52 only some 70 to 105 high. The large ones stand at 52 to 70. Every foot must stay above
  // 90, where the strip ends.
  trees: (loop) => [
    ...loop.scatter(9, level(16), level(24), broadTree(FAR_BLOSSOM, 0xb98088), [0.36, 0.52]),
    loop.put(40, 66, broadTree(BLOSSOM, BARK), 1.25),
    loop.put(560, 52, broadTree(BLOSSOM, BARK), 0.9),
    loop.put(700, 70, broadTree(BLOSSOM, BARK), 1.3),
    loop.put(1240, 62, broadTree(BLOSSOM, BARK), 1.1),
    loop.put(1000, 54, pavilion(0x5a4a8c, STONE), 0.9),
    ...[230, 860, 1400].map((x) => loop.put(x, 72, lanternPost(0.5))),
    loop.put(350, 62, fence(0x9c6248)),
    loop.put(470, 68, rock(STONE), 0.9),
    ...[120, 620, 780, 1120, 1310].map((x) => loop.put(x, 74, bush(LEAVES, 0xffd0de), 0.75)),
  ],
  landmark: pavilion(0x5a4a8c, STONE),
  soil: { light: 0xecdc8a, base: 0xb2c464, dark: 0x6a9a58 },
  road: { light: 0xffe9cc, base: 0xf3cda4, dark: 0xcb977c },
  water: { light: 0xffd9ac, base: 0xf5a3ae, dark: 0x9a7cc4 },
  grass: [0x739e4c, 0x92b452, 0xd2d872],
  // Petals may cross road and river, but whatever stands up is kept off the road. Flowers, for
  // instance, start 24 below its lower edge and stop 14 short of the water, at about 319 to 371.
  // Each boat takes its y from the shore curve at its own x, so it keeps 72 from the bank however
  // that bends.
  details: (loop, { roadTop, roadBottom, waterTop, waterBottom }) => [
    ...loop.scatter(220, level(60), shifted(roadTop, 26), petal),
    ...loop.scatter(150, roadTop, waterBottom, petal),
    ...loop.scatter(18, shifted(roadBottom, 24), shifted(waterTop, -14), flowers(WHITE, 0x62924c)),
    ...loop.scatter(6, shifted(waterTop, 2), shifted(waterTop, 14), rock(STONE), [0.5, 0.95]),
    ...loop.scatter(5, shifted(waterTop, -16), shifted(waterTop, -8), bush(BLOSSOM), [0.7, 0.95]),
    ...loop.scatter(5, shifted(waterBottom, -40), shifted(waterBottom, -20), lotus(LEAVES, 0xff6f9f)),
    ...[420, 1150].map((x) => loop.put(x, waterTop(x) + 72, boat(0x74423a), 0.9)),
    ...loop.scatter(12, shifted(waterBottom, 6), shifted(waterBottom, 20), reeds(0x5f8a4c, 0xffeccc)),
  ],
  foreground: { bank: 0x3f6650, motif: bush({ light: 0xa3bb62, base: 0x5c8c54, dark: 0x37604e }, 0xffa9c4) },
  flake: picture(16, 12, () => path("M1 6Q7-2 15 3L12 6 15 9Q7 14 1 6Z", { fill: horizontal(0xff9cbc, 0xffeef2) })),
};
