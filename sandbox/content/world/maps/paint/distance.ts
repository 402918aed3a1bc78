/*
 * Draws what stands far off: crags, snowy peaks, clouds, banks of mist and the sun or moon. Apart
 * from the orb, which is plain markup at a fixed place, each function takes its sizes and colours
 * first and returns a motif, so one call can serve many placements that each roll their own shape.
 * Crags and peaks stand on y 0 and rise into negative y, and their shared gradient fades them to
 * the mist colour at that line.
 */
import { alpha, darken, lighten, mix, type Shades } from "../../../art/color";
import { gradient, halo, vertical } from "../../../art/gradients";
import { circle, clipped, ellipse, type Markup, type Point, path, polygon, times } from "../../../art/svg";
import { at, type Motif } from "./brush";
import { crown } from "./plants";

/**
 * User space units tie the fade to the motif's own coordinates instead of to each shape's box.
 * Shapes of different heights therefore agree: a shoulder 0.55 as tall as the crag starts 0.45
 * down the gradient and is already a little hazy at its top.
 */
function fadingDown(height: number, color: number, mist: number) {
  const stops = [color, [0.4, mix(color, mist, 0.18)], [0.8, mix(color, mist, 0.7)], mist] as const;
  return gradient("linearGradient", { gradientUnits: "userSpaceOnUse", x1: 0, x2: 0, y1: -height, y2: 0 }, [...stops]);
}

export interface CragStyle {
  rock: number;
  /**
   * Colour of the foot; it blends in only if it matches what is painted behind.
   */
  mist: number;
  /** The woods on its ledges. */
  trees?: Shades;
  /** What stands on the summit. */
  summit?: Markup;
  /**
   * Adds a fall down the main pillar from 0.72 of its height; nothing is drawn when left out.
   */
  waterfall?: boolean;
}

/** A pillar of rock with two lower shoulders, whose foot dissolves in mist. */
export function crag(height: number, { rock, mist, trees, summit, waterfall }: CragStyle): Motif {
  return (roll) => {
    const pillar = (x: number, tall: number, half: number) => {
      const flank = (side: number) =>
        times(8, (step): Point => {
          // Runs from 0 at the top to 1 at the foot. The half width grows from 0.34 to 1.44 of
          // half, quickly at first through the small power and again near the foot through the
          // cube, give or take 0.06.
          const down = step / 7;
          return [
            x + side * half * (0.34 + 0.5 * down ** 0.45 + 0.6 * down ** 3 + roll(-0.06, 0.06)),
            -tall * (1 - down ** 1.5) + 4,
          ];
        });
      // Goes up the left flank, over the summit and down the right; without the reversal the
      // polygon would cross itself. Reversing in place is fine because flank returns a new array.
      const outline: Point[] = [
        ...flank(-1).reverse(),
        [x - half * 0.1, -tall - 3],
        [x + half * 0.15, -tall - 2],
        ...flank(1),
      ];
      const body = fadingDown(height, rock, mist);
      // Four darker facets from the left and three lighter ones to the right. They spread outwards
      // at the foot and may leave the rock, so they are clipped to the outline.
      const seams = times(7, (index) => {
        const [left, top] = [x + half * (index * 0.26 - 1), -tall * roll(0.6, 1)];
        const tone = index < 4 ? darken(rock, 0.2) : lighten(rock, 0.3);
        const facet = `M${left} ${top}l${half * 0.22} ${-roll(4, 22)}l${roll(-4, 6)} ${tall * 0.3}L${left + (left - x) * 0.4} 0l${-half * 0.2} 0Z`;
        return path(facet, { fill: fadingDown(height, tone, mist), opacity: 0.55 });
      });
      // One large crown sits on top, then three smaller ones step down the ledges on alternate
      // sides.
      const woods = (tone: Shades) =>
        times(4, (index) => {
          const down = index * 0.13;
          // Haze grows with the square of the distance below the crag's full height. On the main
          // pillar the lowest crown, 0.39 down, gets 0.75 × 0.39², about 11 percent mist; on a
          // shoulder 0.55 as tall it gets about 33.
          const haze = (color: number) =>
            mix(color, mist, Math.min(0.7, 0.75 * (1 - (tall * (1 - down)) / height) ** 2));
          const hazy = { light: haze(tone.light), base: haze(tone.base), dark: haze(tone.dark) };
          const across = index === 0 ? 0 : (index % 2 ? 1 : -1) * half * roll(0.45, 0.7);
          return at(x + across, -tall * (1 - down) + 4, 1, crown(roll, half * (index ? 0.26 : 0.46), 5, hazy, 5));
        });
      return [polygon(outline, { fill: body }), clipped(polygon(outline, {}), seams), trees && woods(trees)];
    };
    // Sets the main pillar's width, from which the shoulders take theirs. Painting order gives the
    // depth: the summit piece goes before the main pillar, whose top hides its foot, and the right
    // shoulder comes after the waterfall and stands nearest.
    const half = height * roll(0.17, 0.22);
    const fall = `M-4 ${-height * 0.72}h9l7 ${height * 0.72}h-22Z`;
    return [
      pillar(-half * 1.05, height * roll(0.55, 0.8), half * 0.8),
      at(0, -height + 2, 1, summit),
      pillar(0, height, half),
      waterfall && path(fall, { fill: vertical(alpha(0xffffff, 0.2), [0.08, 0xffffff], alpha(0xffffff, 0.7)) }),
      pillar(half * 1.3, height * roll(0.38, 0.6), half * 0.75),
    ];
  };
}

/** A snowy horn with a lit and a shaded face. */
export function alp(height: number, snow: Pick<Shades, "light" | "dark">, mist: number): Motif {
  return (roll) => {
    // Leaves out the summit, which is added once as top. The wobble in height shrinks to nothing
    // on the way down, so the last point lies exactly on y 0.
    const ridge = (reach: number, jag: number) =>
      times(8, (step): Point => {
        const down = (step + 1) / 8;
        return [
          reach * down ** 1.1 + (step % 2 ? jag : -jag) * roll(0.3, 1),
          -height * (1 - down) + roll(-8, 0) * (1 - down),
        ];
      });
    const top: Point = [0, -height];
    // Rolled once and reused, so the shaded face shares its left edge with the whole mountain.
    // Copies are reversed with toReversed because left is needed twice; reversing in place would
    // flip it for the second use.
    const [left, spine, right] = [ridge(-height * 0.72, 9), ridge(height * 0.1, 20), ridge(height * 0.72, 9)];
    const whole = [...left.toReversed(), top, ...right];
    const gullies = times(12, () => {
      const down = roll(0.18, 0.7);
      // Scaled by down so that gullies spread as the mountain widens: halfway down they start
      // within 0.3 of the height from the middle, where the flank is at about 0.34.
      const x = roll(-0.6, 0.6) * height * down;
      return path(`M${x} ${-height * (1 - down)}l${x * 0.25 + 9} ${roll(22, 40)}l-9-5l${x * 0.15} 26l-9-24Z`, {
        fill: fadingDown(height, darken(snow.dark, 0.2), mist),
        opacity: 0.5,
      });
    });
    return [
      polygon(whole, { fill: fadingDown(height, snow.light, mist) }),
      polygon([...left.toReversed(), top, ...spine], { fill: fadingDown(height, snow.dark, mist) }),
      clipped(polygon(whole, {}), gullies),
    ];
  };
}

/** A heap of cloud with a flat foot. */
export function cloud(light: number, shade: number): Motif {
  return (roll) => {
    // The middle heap has a radius near 34 and the outer ones near 9, each varied by a fifth. The
    // tallest reaches about 71 up, just inside the painted area that ends at 74.
    const heaps = times(9, (index) => {
      const radius = (34 - Math.abs(index - 4) * 6.2) * roll(0.8, 1.2);
      return ellipse((index - 4) * 25, -radius * 0.75, radius * 1.35, radius, {});
    });
    // Heaps and foot only form the clip; the colour is one gradient across the whole cloud, clear
    // at the bottom, which is what gives the flat, soft foot.
    const fill = vertical(light, [0.5, light], [0.78, alpha(shade, 0.8)], alpha(shade, 0));
    return clipped([heaps, ellipse(0, -5, 160, 8, {})], path("M-170-74H170V10H-170Z", { fill }));
  };
}

export function mistBank(color: number, strength = 0.8): Motif {
  return (roll) => ellipse(0, 0, roll(150, 240), roll(20, 36), { fill: halo(color, strength) });
}

/** The sun or the moon in its glow. */
export function orb(x: number, y: number, radius: number, disc: number, glow: number): Markup {
  // Widest glow first, so the disc ends up on top.
  return [
    circle(x, y, radius * 6, { fill: halo(glow, 0.5) }),
    circle(x, y, radius * 2.2, { fill: halo(disc, 0.7) }),
    circle(x, y, radius, { fill: disc }),
  ];
}
