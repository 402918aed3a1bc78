/*
 * Builds the parts of a landscape as SVG markup, each standing at a point or along a line that the
 * caller gives. `range` scatters peaks and draws each of them through `peak`; the other pieces are
 * independent. Whatever is scattered comes from a stream seeded by the caller, so equal arguments
 * give equal markup, and an added or removed `random()` call shifts the values that follow it. Y
 * grows downwards, so a peak's top lies near `base - height`.
 */
import { alpha, darken, lighten, mix } from "./color";
import { gradient, halo } from "./gradients";
import { seeded } from "./seeded";
import { circle, ellipse, group, type Markup, type Point, path, polygon, rect, times } from "./svg";

export interface RangeStyle {
  color: number;
  /** The colour that the feet of the peaks dissolve into. */
  mist: number;
  seed: number | string;
}

/**
 * Keep it even: step 28 is the middle of the peak, where `peak` cuts the outline to get the shaded
 * flank.
 */
const OUTLINE_STEPS = 56;

/** One steep peak with a shaded flank, standing on `base`. */
export function peak(x: number, base: number, width: number, height: number, style: RangeStyle): Markup {
  const random = seeded(style.seed);
  const shoulders = times(2, (side) => ({ at: (side ? 1 : -1) * (0.3 + random() * 0.2), top: 0.35 + random() * 0.4 }));
  const phase = random() * 9;
  // 1 in the middle and about 0.37 at a distance of `spread`, with a rounded top and steep sides.
  const dome = (offset: number, spread: number) => Math.exp(-(Math.abs(offset / spread) ** 2.5));
  const outline = times(OUTLINE_STEPS + 1, (step): Point => {
    const across = (2 * step) / OUTLINE_STEPS - 1;
    // The highest of the domes counts, not their sum, so shoulders of less than 0.75 never outgrow
    // the summit.
    const rise = Math.max(dome(across, 0.36), ...shoulders.map(({ at, top }) => top * dome(across - at, 0.27)));
    const crags = 1 + 0.022 * Math.sin(across * 23 + phase) + 0.012 * Math.sin(across * 47 + phase * 2);
    return [x + (across * width) / 2, base - height * rise * crags];
  });
  // Zigzags from the foot up to 8/9 of the height, closing the flank that `outline` follows down
  // from the summit.
  const spine = times(9, (step): Point => {
    const down = 1 - step / 9;
    return [x + width * down * (0.02 + (step % 2) * 0.05 + random() * 0.05), base - height * (1 - down)];
  });
  // Laid out in user space so that face and flank fade at the same heights, into nothing at the
  // feet.
  const fading = (color: number) =>
    gradient("linearGradient", { gradientUnits: "userSpaceOnUse", x1: 0, x2: 0, y1: base - height, y2: base }, [
      color,
      [0.45, mix(color, style.mist, 0.3)],
      [0.85, mix(color, style.mist, 0.85)],
      alpha(style.mist, 0),
    ]);
  return [
    polygon(outline, { fill: fading(style.color) }),
    polygon([...outline.slice(OUTLINE_STEPS / 2), ...spine], { fill: fading(darken(style.color, 0.2)), opacity: 0.6 }),
  ];
}

/** A row of peaks across a width, the tallest about `height`. */
export function range(width: number, base: number, height: number, style: RangeStyle): Markup {
  const random = seeded(style.seed);
  // For positive sizes at least 2, so `count - 1` below is never zero. A width of 440 and a height
  // of 100 give 9 peaks, 55 apart before the scatter.
  const count = Math.ceil(width / (height * 0.62)) + 1;
  const peaks = times(count, (index) => ({
    x: ((index + random() * 0.6 - 0.3) * width) / (count - 1),
    tall: height * (0.5 + random() * 0.5),
    seed: `${style.seed}/${index}`,
  }));
  // Tallest first, so that the lower peaks are painted over them.
  peaks.sort((a, b) => b.tall - a.tall);
  return peaks.map(({ x, tall, seed }) => peak(x, base, height * 0.55 + tall * 0.75, tall, { ...style, seed }));
}

/** Soft banks of mist along a line. */
export function mist(width: number, y: number, thickness: number, color: number, seed: number | string): Markup {
  const random = seeded(seed);
  return times(5, (index) => {
    const [x, lift] = [((index + random()) * width) / 5, (random() - 0.5) * thickness];
    return ellipse(x, y + lift, width * 0.32, thickness * (0.4 + random() * 0.4), { fill: halo(color, 0.6) });
  });
}

/** A five-storey pagoda with lit windows, standing on `base`. */
export function pagoda(x: number, base: number, height: number, color: number, lamplight = 0xffdf94): string {
  const storey = (level: number) => {
    // Level 0 is 30 wide and level 4 is 14, each standing 16 above the last.
    const [half, floor] = [15 - level * 2, -6 - level * 16];
    const eave = half + 11;
    const roof = `M${-eave} -15Q${-half} -11 ${3 - half} -19H${half - 3}Q${half} -11 ${eave} -15Q${eave - 2} -9 ${half} -9H${-half}Q${2 - eave} -9 ${-eave} -15Z`;
    return group(
      { transform: `translate(0 ${floor})` },
      rect(-half, -11, half * 2, 11, { fill: lighten(color, 0.16) }),
      [-0.55, 0, 0.55].map((at) => rect(at * half - 1.3, -7.5, 2.6, 5, { fill: lamplight, rx: 1 })),
      path(roof, { fill: color }),
    );
  };
  return group(
    { transform: `translate(${x} ${base}) scale(${height / 104})`, fill: color },
    path("M-24 6L-21-6H21L24 6ZM-2.5-87L0-106L2.5-87Z", {}),
    circle(0, -93, 2.6, {}),
    times(5, storey),
  );
}

/** A wind-bent pine rooted at a point. A negative height mirrors it. */
export function pine(x: number, base: number, height: number, color: number): string {
  const trunk = "M-6 4C-4-22 16-34 10-54C8-66 18-78 24-88L27-86C23-76 15-66 18-54C23-32 5-20 7 4Z";
  const boughs = "M14-44Q34-44 48-54M12-58Q0-60-12-68";
  const crown = "M-26 3Q-24-5-15-5Q-11-13-2-11Q6-15 12-7Q24-8 27 3Q14 6 0 4Q-14 7-26 3Z";
  // Each leaves its last bracket open; the template below opens the first and closes the last.
  const crowns = ["26 -90) scale(1.1", "-12 -70) scale(.85", "48 -57) scale(.95", "30 -73) scale(.6"];
  // Only the x scale keeps the sign: a height of -80 gives `scale(-0.8 0.8)`, mirrored but still
  // upright.
  return group(
    { transform: `translate(${x} ${base}) scale(${height / 100} ${Math.abs(height) / 100})` },
    path(trunk, { fill: darken(color, 0.25) }),
    path(boughs, { fill: "none", stroke: darken(color, 0.25), strokeWidth: 3 }),
    crowns.map((at) => path(crown, { fill: color, transform: `translate(${at})` })),
  );
}

/** A few distant birds. */
export function birds(x: number, y: number, size: number, color: number): Markup {
  const wings = "M-10-3Q-4-5 0 1Q4-6 11-6Q4-3 0 3Q-4-2-10-3Z";
  return times(4, (index) => {
    const at = `${x + index * size * 1.1} ${y + (index % 2 ? -0.5 : 0.3) * size - index * size * 0.2}`;
    // Each bird is smaller than the one before: 1, 0.86, 0.72 and 0.58 of the first.
    return path(wings, { fill: color, transform: `translate(${at}) scale(${(size / 20) * (1 - index * 0.14)})` });
  });
}
