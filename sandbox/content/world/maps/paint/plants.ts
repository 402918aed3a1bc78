/*
 * Draws the plants of the landscapes and the soft shadow under standing things. Most exported
 * functions take colours and return a motif, which rolls the dice each time it is drawn, so one
 * motif gives many different plants. Work that needs no dice, such as gradients and fixed
 * outlines, is done once outside the inner function. Plants are rooted at the origin and grow
 * towards negative y, with later parts covering earlier ones. Larger plants are put together from
 * smaller pieces: crowns for trees and bushes, sprays for cane, tufts and blossoms for flowers.
 */
import { alpha, darken, lighten, mix, type Shades, WHITE } from "../../../art/color";
import { halo, horizontal, vertical } from "../../../art/gradients";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "../../../art/svg";
import { at, type Dice, type Motif } from "./brush";

/**
 * Lies along the x axis with its stalk at the origin, so a rotation swings it about the stalk and
 * not about its middle.
 */
const LEAF = "M0 0Q11-5.5 32 0Q11 4.5 0 0Z";
const SHADOW = 0x10283c;

/**
 * The width is a radius: 100 gives a shadow 200 across and 48 deep. It belongs first in a motif,
 * beneath everything else.
 */
export function groundShadow(width: number, strength = 0.4): string {
  return ellipse(0, 1, width, width * 0.24, { fill: halo(SHADOW, strength) });
}

/** A mass of leaves or blossom round the origin, lit from above. */
export function crown(roll: Dice, width: number, height: number, tone: Shades, dab = 11): Markup {
  // Paints one layer of blobs. `spread` is the share of the crown they fill, and `lift` moves the
  // layer up and a little to the right. The calls below go from dark, wide and large to light,
  // raised and small, and that order makes the light seem to fall from the upper right.
  const dabs = (count: number, spread: number, lift: number, size: number, fill: number) =>
    times(count, () => {
      // The square root spreads the dabs evenly over the disc. A roll of 0.25 gives half the
      // radius, and the inner half holds just a quarter of the area; without the root they would
      // crowd in the middle.
      const [x, y] = polar(0, 0, spread * Math.sqrt(roll(0, 1)), roll(0, 360));
      const radius = size * roll(0.65, 1.15);
      return ellipse(x * width + lift * 0.3 * width, (y - lift) * height, radius * 1.2, radius, { fill });
    });
  // Grows with the area, so large crowns are covered as densely as small ones. A width of 62 and a
  // height of 32.24 with dabs of 11 give 16.5, rounded up to 17, and so 37 dabs for a layer.
  const count = Math.ceil((width * height) / dab ** 2) * 2 + 3;
  return [
    ellipse(0, 0, width, height, { fill: tone.dark }),
    dabs(count, 1, 0, dab, tone.dark),
    dabs(count, 0.9, 0.2, dab * 0.9, mix(tone.dark, tone.base, 0.6)),
    dabs(count, 0.78, 0.36, dab * 0.75, tone.base),
    dabs(count, 0.62, 0.55, dab * 0.5, mix(tone.base, tone.light, 0.55)),
    dabs(count * 0.7, 0.75, 0.5, dab * 0.24, tone.light),
  ];
}

/**
 * Blossoms are left out only when `bloom` is undefined, so black, which is 0, still counts as a
 * colour.
 */
export function bush(tone: Shades, bloom?: number): Motif {
  return (roll) => [
    groundShadow(52),
    at(0, -15, 1, crown(roll, roll(26, 38), 13, tone, 8)),
    bloom !== undefined && times(7, () => at(roll(-30, 30), roll(-32, -8), 0.75, blossom(bloom))),
  ];
}

/** A spreading tree with a crooked trunk, about 200 high. */
export function broadTree(tone: Shades, bark: number): Motif {
  // The boughs end near (-58, -104), (66, -112) and (2, -140), where the puffs of leaves sit. The
  // trunk is mirrored about half the time but the puffs are not, so the side boughs must stay
  // roughly symmetrical to end inside the leaves.
  const boughs = "M2-62Q-26-84-58-104M4-78Q34-92 66-112M0-70Q-10-106 2-140";
  return (roll) => {
    const puff = (x: number, y: number, width: number) =>
      at(x + roll(-8, 8), y + roll(-8, 8), 1, crown(roll, width, width * 0.52, tone));
    const trunk = group(
      { transform: `scale(${roll(-1, 1) < 0 ? -1 : 1} 1)` },
      path(boughs, { fill: "none", stroke: bark, strokeWidth: 7, strokeLinecap: "round" }),
      path("M-20 3Q-6-6-10-28Q-14-52-4-80L9-78Q3-52 8-30Q10-6 22 3Q0 7-20 3Z", {
        fill: horizontal(darken(bark, 0.2), bark, lighten(bark, 0.22)),
      }),
    );
    // One puff lies behind the trunk and three in front, so the boughs run into the foliage.
    return [groundShadow(100), puff(0, -135, 62), trunk, puff(4, -166, 50), puff(-62, -118, 42), puff(64, -124, 44)];
  };
}

/**
 * Draws one leaf for each colour, fanned 27 degrees apart. Four colours towards 40 give -14, 13,
 * 40 and 67 before the random 9 either way; positive angles point downwards.
 */
export function leafSpray(roll: Dice, colors: readonly number[], towards: number): Markup {
  return colors.map((fill, index) => {
    const turn = towards + (index - colors.length / 2) * 27 + roll(-9, 9);
    return path(LEAF, { fill, transform: `rotate(${turn}) scale(${roll(0.75, 1.2)})` });
  });
}

/** One cane with its sprays, about 300 high. */
export function bamboo(tone: Shades): Motif {
  const joint = 38;
  const bright = mix(tone.base, tone.light, 0.55);
  const cane = horizontal(mix(tone.dark, tone.base, 0.4), [0.65, bright], tone.base);
  return (roll) => {
    // Rounding down gives 6, 7 or 8 joints, a cane 228 to 304 high. The cane narrows by 1 with
    // each joint, so from the twelfth its width would be negative.
    const joints = Math.floor(roll(6, 8.9));
    const sections = times(joints, (index) => {
      const half = 5.2 - index * 0.5;
      return [
        rect(-half, -(index + 1) * joint, half * 2, joint, { fill: cane }),
        rect(-half - 1, -index * joint - 1.5, half * 2 + 2, 2.4, { rx: 1.2, fill: tone.dark }),
      ];
    });
    const sprays = times(13, (index) => {
      const side = index % 2 ? 1 : -1;
      // Sprays start at 0.46 of the height and the last is at 1.024, just over the tip. For 8
      // joints that is from about 140 to 311.
      const y = -joints * joint * (0.46 + index * 0.047);
      const reach = side * roll(6, 40 - index * 2);
      const colors =
        index < 5 ? [tone.dark, tone.base, tone.dark, tone.base] : [tone.base, bright, tone.base, tone.light];
      return [
        path(`M0 ${y + 16}Q${reach / 3} ${y + 2} ${reach} ${y}`, { fill: "none", stroke: tone.dark }),
        at(reach, y, 1, leafSpray(roll, colors, side > 0 ? 40 : 165)),
      ];
    });
    // The shadow stays outside the tilted group so that it remains level.
    return [groundShadow(34, 0.25), group({ transform: `rotate(${roll(-6, 6)})` }, sections, sprays)];
  };
}

/** A fir under snow, about 220 high. */
export function fir(needles: number, snow: Shades): Motif {
  const tier = "M0-46Q-16-16-50 2L-34 1-36 9-18 5-12 13 0 7 13 13 19 5 37 9 34 1 50 2Q16-16 0-46Z";
  const cap = "M0-48Q-16-20-47-2Q-36 2-30-5Q-22 5-11-4Q0 6 10-4Q21 4 29-5Q37 2 47-2Q16-20 0-48Z";
  // The tiers rise from the bottom and shrink from 1.25 to 0.45, and the steps between them
  // shorten, putting the last at -189. Each covers the top of the one below.
  return (roll) => [
    groundShadow(76),
    rect(-6, -30, 12, 32, { fill: darken(needles, 0.4) }),
    times(6, (index) =>
      at(roll(-2, 2), -34 - index * (37 - index * 1.2), 1.25 - index * 0.16, [
        path(tier, { fill: horizontal(darken(needles, 0.3), lighten(needles, 0.08)) }),
        path(cap, { fill: horizontal(snow.dark, [0.45, snow.base], [0.8, snow.light]) }),
      ]),
    ),
  ];
}

/**
 * Needs at least one colour. The five blades go through the list in turn, so two colours
 * alternate.
 */
export function tuft(...colors: number[]): Motif {
  return (roll) =>
    times(5, (index) => {
      const [root, lean, height] = [(index - 2) * 2.2, (index - 2) * 4 + roll(-2, 3), roll(9, 17)];
      const blade = `M${root - 1.5} 0Q${root} ${-height * 0.7} ${root + lean} ${-height}Q${root + 1.8} ${-height * 0.5} ${root + 1.6} 0Z`;
      return path(blade, { fill: colors[index % colors.length] });
    });
}

function blossom(color: number): Markup {
  return [
    times(5, (index) => circle(...polar(0, 0, 3.2, index * 72), 2.5, { fill: color })),
    circle(0, 0, 1.7, { fill: 0xffc93c }),
  ];
}

export function flowers(color: number, stem: number): Motif {
  return (roll) => [tuft(stem)(roll), times(4, () => at(roll(-17, 17), roll(-20, -3), roll(0.6, 1), blossom(color)))];
}

export function reeds(stem: number, plume: number): Motif {
  return (roll) => [
    times(6, (index) => {
      // The plume's angle follows from x: a stem ending at x = 0 has it at -72 degrees, nearly
      // upright, and one at 18 leans further right at -54.
      const [x, y] = [(index - 2) * 6 + roll(-3, 3), -roll(32, 58)];
      return [
        path(`M${index - 3} 0Q${x * 0.3} ${y * 0.6} ${x} ${y}`, { fill: "none", stroke: stem, strokeWidth: 1.4 }),
        path(LEAF, { fill: plume, transform: `translate(${x} ${y + 3}) rotate(${x - 72}) scale(.55 .9)` }),
      ];
    }),
    at(0, 2, 1.7, tuft(stem, lighten(stem, 0.2))(roll)),
  ];
}

/** Pads on the water, some with a flower. */
export function lotus(pad: Shades, bloom: number): Motif {
  const petal = "M0 0Q-9-10 0-22Q9-10 0 0Z";
  const leaf = [
    ellipse(0, 3, 24, 9, { fill: alpha(SHADOW, 0.2) }),
    path("M0 0L21-4A23 9 0 1 0 22 3Z", { fill: vertical(pad.light, pad.base), stroke: pad.dark, strokeWidth: 0.8 }),
  ];
  // The outer petals come first and the upright one last, so it lies on top.
  const flower = [-72, 72, -38, 38, 0].map((turn) =>
    path(petal, { fill: vertical(bloom, lighten(bloom, 0.5), WHITE), transform: `rotate(${turn})` }),
  );
  // The middle pad covers the two at its sides and carries the flower, which appears on about 65
  // in 100 plants.
  return (roll) => [
    at(roll(-34, -22), -7, 0.65, leaf),
    at(roll(20, 32), 9, 0.8, leaf),
    leaf,
    roll(0, 1) < 0.65 && flower,
  ];
}
