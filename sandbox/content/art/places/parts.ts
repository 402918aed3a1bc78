/*
 * Builds the parts that a place is put together from: lamps, pillars, roofs, rails and hanging
 * twigs. Each function turns coordinates and colours into markup and keeps nothing between calls.
 * Shapes are listed from back to front, so their order decides what covers what. Y grows
 * downwards, so a part's top is its base minus its height. Only the willow is irregular, and it
 * takes that from its own seed.
 */
import { alpha, darken, lighten } from "../color";
import { halo, horizontal, vertical } from "../gradients";
import { seeded } from "../seeded";
import { circle, ellipse, group, type Markup, path, rect, times } from "../svg";
import type { materials } from "./Place";

type Materials = ReturnType<typeof materials>;

/**
 * Y is scaled by the absolute value, so a negative scale mirrors the content left to right without
 * turning it upside down.
 */
const standing = (x: number, y: number, scale: number, ...content: Markup[]) =>
  group({ transform: `translate(${x} ${y}) scale(${scale} ${Math.abs(scale)})` }, content);

/** A lamp of red paper, hung from `y`. */
export function lamp(x: number, y: number, scale: number, { gilt, lamplight }: Materials): Markup {
  // Local coordinates: the origin is the top of the gilt cap, and the cord starts 40 above it. At
  // scale 0.7 the cord thus begins 28 above `y`.
  return standing(
    x,
    y,
    scale,
    path("M0-40V0M0 44V70", { stroke: gilt, strokeWidth: 2 }),
    circle(0, 22, 76, { fill: halo(lamplight, 0.6) }),
    ellipse(0, 22, 22, 20, { fill: vertical(0xff8a5a, 0xe0452c, 0x8f1f18) }),
    ellipse(0, 22, 10, 19, { fill: halo(0xffeeb0) }),
    [0, 38].map((down) => rect(-10, down, 20, 6, { rx: 2, fill: gilt })),
  );
}

export function pillar(
  x: number,
  top: number,
  foot: number,
  width: number,
  { lacquer, gilt, stone }: Materials,
): Markup {
  // The brightest stop sits at 0.35, left of the middle, and both sides are dark, which makes the
  // flat rectangle look round.
  const shade = horizontal(darken(lacquer, 0.45), [0.35, lighten(lacquer, 0.18)], [0.6, lacquer], darken(lacquer, 0.6));
  const half = width / 2;
  // Bands and base grow with the width. At width 20 the base is 24 wide above and 30 below, and
  // reaches 5 below `foot`.
  return [
    rect(x - half, top, width, foot - top, { fill: shade }),
    [top + width * 0.7, foot - width * 0.9].map((y) => rect(x - half, y, width, width * 0.16, { fill: gilt })),
    path(
      `M${x - half * 1.5} ${foot + half * 0.5}L${x - half * 1.2} ${foot - half * 0.4}H${x + half * 1.2}L${x + half * 1.5} ${foot + half * 0.5}Z`,
      {
        fill: vertical(stone.light, stone.dark),
      },
    ),
  ];
}

/** A roof whose eaves turn up, with its lower edge on `eave`. */
export function eaves(
  x: number,
  eave: number,
  half: number,
  height: number,
  { tiles, gilt }: Pick<Materials, "tiles" | "gilt">,
): Markup {
  // `ridge` is half the ridge's length, as `half` is half the roof's.
  const [ridge, top] = [half * 0.42, eave - height];
  // An open line from the left tip along the eave to the right tip. It is used twice: the roof's
  // outline continues from its end, and the gilt stroke follows it alone, so the two cannot part.
  const edge = `M${x - half} ${eave - height * 0.45}Q${x - half * 0.82} ${eave} ${x - half * 0.66} ${eave}H${x + half * 0.66}Q${x + half * 0.82} ${eave} ${x + half} ${eave - height * 0.45}`;
  // The nine ribs fan out from the middle one, index 4. The outermost end at 4 / 6.4 = 0.625 of
  // `half`, inside the straight part of the eave, which ends at 0.66.
  return [
    path(
      `${edge}Q${x + half * 0.62} ${eave - height * 0.4} ${x + ridge} ${top}H${x - ridge}Q${x - half * 0.62} ${eave - height * 0.4} ${x - half} ${eave - height * 0.45}Z`,
      {
        fill: vertical(lighten(tiles, 0.28), tiles, darken(tiles, 0.4)),
      },
    ),
    times(9, (index) =>
      path(`M${x + ((index - 4) * ridge) / 4.4} ${top + 2}L${x + ((index - 4) * half) / 6.4} ${eave - 2}`, {
        stroke: alpha(darken(tiles, 0.55), 0.5),
        strokeWidth: 1.4,
      }),
    ),
    path(edge, { fill: "none", stroke: gilt, strokeWidth: 2.2 }),
    rect(x - ridge - 4, top - 4, 2 * ridge + 8, 6, { rx: 3, fill: darken(tiles, 0.3) }),
  ];
}

/** A stone rail along a curve. */
export function balustrade(
  from: number,
  to: number,
  heightAt: (x: number) => number,
  { stone }: Materials,
  tall = 34,
): Markup {
  // Counts the gaps, not the posts: a span of 380 gives 10 gaps and 11 posts. The span must be at
  // least 19, or this rounds to 0 and the divisions below have no valid result.
  const posts = Math.round((to - from) / 38);
  // Samples the curve at every post and halfway between, so the straight pieces follow the bend
  // and still meet the posts.
  const rail = (down: number) =>
    `M${times(posts * 2 + 1, (index) => {
      const x = from + ((to - from) * index) / (posts * 2);
      return `${x} ${heightAt(x) - tall + down}`;
    }).join("L")}`;
  return [
    [6, tall * 0.55].map((down, index) =>
      path(rail(down), { fill: "none", stroke: index ? stone.base : stone.light, strokeWidth: 5 - index * 1.5 }),
    ),
    times(posts + 1, (index) => {
      const x = from + ((to - from) * index) / posts;
      const y = heightAt(x);
      return [
        rect(x - 4, y - tall, 8, tall + 2, { fill: horizontal(stone.dark, stone.light, stone.base) }),
        circle(x, y - tall - 3, 5, { fill: stone.light }),
      ];
    }),
  ];
}

/** Long twigs that hang from the upper edge. A negative reach hangs them on the right. */
export function willow(x: number, height: number, reach: number, color: number, seed: string): Markup {
  // Each twig takes two numbers, first for its length and then for its bend. Another draw in
  // between would change all the twigs after it.
  const random = seeded(seed);
  return times(13, (index) => {
    const from = x + (reach * index) / 13;
    // Twigs shorten away from `x`. With a draw of 0.5 the first is 0.725 of the height and the
    // last, at index 12, about 0.24.
    const length = height * (0.45 + 0.55 * random()) * (1 - index / 18);
    // Carries the sign of `reach`, so twigs hung on the right also bend the other way.
    const bend = reach * 0.1 * random();
    return [
      path(`M${from} -4Q${from + bend} ${length * 0.5} ${from + bend * 0.4} ${length}`, {
        fill: "none",
        stroke: darken(color, 0.25),
        strokeWidth: 1.6,
      }),
      times(Math.floor(length / 11), (leaf) => {
        // Leaves sit 11 apart, and the last starts at least 3 above the twig's end. A twig shorter
        // than 11 has none.
        const y = 8 + leaf * 11;
        const side = leaf % 2 ? 1 : -1;
        // A sine stands in for the twig's curve: halfway down it gives about 0.58 of the bend,
        // where the curve itself is near 0.6.
        const at = from + bend * Math.sin((y / length) * 2.6) * 0.6;
        return path("M0 0Q5 5 1 15Q-4 6 0 0Z", {
          fill: leaf % 3 ? color : lighten(color, 0.22),
          transform: `translate(${at} ${y}) rotate(${-24 * side})`,
        });
      }),
    ];
  });
}
