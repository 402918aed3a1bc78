/** The flying swords, upright about their middle. */
import { WHITE } from "@sandbox/content/art/color";
import { circle, type Markup, path, polar, rect, star, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, inked, line, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

/**
 * The windings are drawn after the handle, or it would cover them.
 */
function grip(color: number, top: number, length: number): Markup {
  // Dividing by 3.4 keeps the three windings inside the handle: from 26 with a length of 18 they
  // start at about 29.2, 34.5 and 39.8, and the last ends near 41.8, above the handle's end at 44.
  const windings = times(3, (index) => `M-2.6 ${top + ((index + 0.6) * length) / 3.4}l5.2 2`).join("");
  return [rect(-2.8, top, 5.6, length, { ...inked(color, 1), rx: 1.5 }), line(windings, GOLD, 0.9)];
}

/** Slender, with a stream winding round it. */
export const waterSword: Showpiece = (phase) => {
  const [STEEL, WATER] = [0xdff6ff, 0x4ac8ff];
  const reach = 19 + 2 * wave(phase);
  // A side of -1 mirrors the curve of side 1. While wave is 0, reach is 19 and the bend is pulled
  // towards 28.5 on its side.
  const eddy = (y: number, side: number) =>
    `M${-side * 11} ${y + 7}Q${side * reach * 1.5} ${y + 6} ${side * 11} ${y - 7}`;
  // Even drops hang on the left, odd ones on the right, at heights 14, -4, -22 and -40. The
  // quarter steps in phase keep them from bobbing in unison.
  const drop = (index: number) =>
    circle(index % 2 ? 22 : -22, 14 - 18 * index - 3 * wave(phase + index / 4), 2.4, inked(WATER, 0.7));
  // Order makes the stream wind: the eddies of side -1 come before the blade, which covers them,
  // and those of side 1 come after and cross it.
  return [
    [0, -28].map((y) => band(eddy(y - 14, -1), WATER, 3)),
    path("M-4.5 22V-46L0-60L4.5-46V22Z", inked(STEEL, 1.2)),
    line("M0 20V-50", WATER, 1.1),
    [0, -28].map((y) => [band(eddy(y, 1), WATER, 3.4), line(eddy(y, 1), WHITE, 1, 0.8)]),
    times(4, drop),
    grip(0x2c6c9c, 26, 18),
    paired(path("M0 20Q8 24 12 18Q10 14 14 13Q20 18 14 25Q7 30 0 28Z", inked(0x8fe0e6, 1.1))),
    circle(0, 24, 3.2, inked(WATER, 0.8)),
    band("M0 44a4 4 0 1 0 .1 0", 0x8fe0e6, 2),
  ];
};

/** A crescent with a flower for its guard, trailing silk. */
export const duskSabre: Showpiece = (phase) => {
  const [STEEL, SILK] = [0xffc0d4, 0xff4a8c];
  // Added to a ribbon's bend and taken from its loose end, so the two swing in opposite
  // directions.
  const sway = 4 * wave(phase);
  const petal = (turn: number) => at({ turn }, path("M0 0Q-7-7 0-12Q7-7 0 0Z", inked(0xff8ab4, 1)));
  return [
    band(`M0 45Q${-20 + sway} 52 -22 32T${-33 - sway} 8`, SILK, 3),
    band(`M0 45Q${18 + sway} 54 23 38T${32 - sway} 26`, 0xffb060, 2.6),
    path("M-4 22Q2 0-3-14L-9-17L-5-23Q-9-42-24-57Q22-46 19-12Q17 8 5 22Z", inked(STEEL, 1.2)),
    path("M-17-53Q20-42 17-12Q15 6 5 19Q17-24-17-53Z", { fill: WHITE, opacity: 0.8 }),
    line("M2 12Q8-16-6-38", SILK, 1.6),
    grip(0x8c2450, 27, 17),
    at(
      { y: 23 },
      times(5, (index) => petal(index * 72)),
      circle(0, 0, 3.2, inked(GOLD, 0.8)),
    ),
    circle(0, 45, 3.2, inked(GOLD, 1)),
  ];
};

/** A slab of fallen star, with a constellation burning in it. */
export const starSlab: Showpiece = (phase) => {
  const [IRON, LIGHT] = [0x5c5ca8, 0xd8c4ff];
  // One list serves the line and the stars, so they cannot part. Joining with L turns each pair
  // into text, giving a path that begins M-5,8L4,-3.
  const stars = [
    [-5, 8],
    [4, -3],
    [-4, -16],
    [5, -28],
    [-3, -42],
  ] as const;
  // The index sets a shard apart from the others: a third of a phase later, and turned by 50
  // degrees more.
  const shard = (x: number, y: number, index: number) =>
    at({ x, y: y + 3 * wave(phase + index / 3), turn: 50 * index }, path("M-4-2L1-5L5 0L1 5L-4 3Z", inked(IRON, 1)));
  return [
    path("M-12 20L-14-8L-10-12L-15-17L-16-46L8-59L16-48L15-30L11-26L14-21L12 20Z", inked(IRON, 1.3)),
    path("M8-59L16-48L15-30L11-26L14-21L12 20H8L9-46Z", { fill: LIGHT, opacity: 0.45 }),
    line(`M${stars.join("L")}`, LIGHT, 1),
    stars.map(([x, y], index) => star(x, y, 4.4 + wave(phase + index / 5), 1.5, 4, { fill: WHITE })),
    [shard(-26, -30, 0), shard(26, -12, 1), shard(-24, 2, 2)],
    grip(0x302848, 27, 19),
    path("M-21 15L-13 19H13L21 15L19 27L0 30L-19 27Z", inked(0xa8b0cc, 1.2)),
    path("M0 18L5 24L0 30L-5 24Z", inked(0xa862ee, 0.9)),
    star(0, 48, 6, 3, 4, inked(0xa8b0cc, 1)),
  ];
};

/** A tongue of flame on a winged sun. */
export const sunBlade: Showpiece = (phase) => {
  const FIRE = 0xff7a2c;
  // Twelve rays stand 30 degrees apart. As phase goes from 0 to 1, a ray moves exactly to where
  // its neighbour stood, so the loop closes without a jump. Another number of rays needs another
  // angle: 360 divided by the count.
  const ray = (index: number) => {
    const turn = 30 * (index + phase);
    // The radius is that of the ring drawn in the returned list, so the rays keep their feet on
    // it.
    const [x, y] = polar(0, 0, 21, turn);
    return at({ x, y, turn }, path("M-3.5 0L0-9L3.5 0Z", inked(FIRE, 0.8)));
  };
  // The sun comes first so that the blade lies over it.
  return [
    at({ y: -22 }, times(12, ray), band("M0-21a21 21 0 1 0 .1 0", 0xffb43c, 2)),
    path("M-6 16Q-12 6-6-2Q-13-12-6-21Q-12-32-6-42L0-61L6-42Q12-32 6-21Q13-12 6-2Q12 6 6 16Z", inked(0xffe48c, 1.2)),
    path("M-2.4 14L0-46L2.4 14Z", { fill: FIRE }),
    grip(0xb8302c, 27, 18),
    paired(path("M5 15Q18 16 29 6Q29 14 24 17L26 19Q22 24 17 23L17 27Q10 28 5 25Z", inked(GOLD, 1.1))),
    [circle(0, 21, 8, inked(GOLD, 1.1)), circle(0, 21, 5, inked(0xe8383a, 0.8))],
    path("M0 43L5 47L0 54L-5 47Z", inked(GOLD, 1)),
  ];
};
