/*
 * Builds decorations that pictures can share: a background fill, light rays, glints, clouds and
 * corner brackets. `litGround` returns a definition to be used as a fill, the others return
 * finished SVG text. Glints, clouds and brackets are drawn once in small coordinates of their own
 * and then moved and scaled into place.
 */
import { alpha, darken, lighten, mix, shades, type Tone, WHITE } from "./color";
import { gradient, halo, radial } from "./gradients";
import { seeded } from "./seeded";
import { circle, type Definition, group, type Paint, path, polar, polygon, times } from "./svg";

/** The ground behind an emblem: lit in the middle, nearly black at the rim. */
export function litGround(tone: Tone): Definition {
  const { base, dark } = shades(tone);
  return radial(mix(base, dark, 0.2), [0.62, dark], darken(dark, 0.5));
}

/** Shafts of light that fan out from a point and fade. */
export function rays(x: number, y: number, radius: number, color: number, count = 14, turn = 0): string {
  // Measured in the drawing's own coordinates. Relative to the bounding box, the gradient would be
  // centred anew in each triangle instead of at the common point.
  const span = { gradientUnits: "userSpaceOnUse", cx: x, cy: y, r: radius };
  const fill = gradient("radialGradient", span, [alpha(color, 0.6), alpha(color, 0.22), alpha(color, 0)]);
  const shaft = (index: number) => {
    const angle = turn + (index * 360) / count;
    // Even shafts are twice as wide as odd ones. With 14 shafts the step is about 25.7 degrees,
    // and the half widths are 6.4 and 3.2. An odd count puts two wide ones side by side where the
    // circle closes.
    const spread = (index % 2 ? 45 : 90) / count;
    return polygon([[x, y], polar(x, y, radius, angle - spread), polar(x, y, radius, angle + spread)], {});
  };
  return group({ fill }, times(count, shaft));
}

/** A four-pointed glint. */
export function glint(x: number, y: number, radius: number, color = WHITE): string {
  const shape = "M0-1C.06-.1.1-.06 1 0C.1.06.06.1 0 1C-.06.1-.1.06-1 0C-.1-.06-.06-.1 0-1Z";
  const fill = radial([0.25, WHITE], lighten(color, 0.3));
  // The tips lie 1 from the origin, so the scale equals the radius. The lower limit keeps it above
  // zero, where the shape would collapse or flip.
  const transform = `translate(${x} ${y}) scale(${Math.max(radius, 0.01)})`;
  return group({ transform }, circle(0, 0, 0.9, { fill: halo(color) }), path(shape, { fill }));
}

/** Glints scattered over an area. */
export function glints(width: number, height: number, count: number, color: number, seed: number | string): string[] {
  const random = seeded(seed);
  // Three draws per glint, in the order x, y, size; another draw in between would move the glints
  // that follow. Squaring favours small ones: 0.5 gives 1.5 + 0.25 * 5 = 2.75.
  return times(count, () => glint(random() * width, random() * height, 1.5 + random() ** 2 * 5, color));
}

/** A curled lucky cloud, `width` across. A negative width mirrors it. */
export function luckyCloud(x: number, y: number, width: number, fill: Paint, line: Paint): string {
  const body =
    "M-34 12C-52 12-52-10-36-10C-36-26-12-30-4-17C4-27 24-21 22-6C32-8 38 0 36 5C44 8 52 6 60 1" +
    "C54 14 38 17 24 13C16 21 0 20-5 14C-12 20-28 20-34 12Z";
  const curls = "M-4-17C2-6-8 4-17 0C-24-4-19-13-13-10M22-6C20 4 8 7 5 0M-36-10C-29-8-29 1-35 1";
  // Only the horizontal scale keeps the sign of the width, so a mirrored cloud stays upright. The
  // outline's thickness scales along.
  const transform = `translate(${x} ${y}) scale(${width / 110} ${Math.abs(width) / 110})`;
  const pen = { stroke: line, strokeWidth: 1.8, strokeLinecap: "round", strokeLinejoin: "round" };
  return group({ transform, ...pen }, path(body, { fill }), path(curls, { fill: "none" }));
}

/** Key-pattern brackets in the four corners of a picture. */
export function cornerKeys(width: number, height: number, inset: number, stroke: Paint): string[] {
  const key = path("M0 26V7H12V0H7V12H0M0 7V0H3M12 0H26", { fill: "none", stroke, strokeWidth: 1.4 });
  // The signs choose the corner and also flip the key, which is drawn for the top left, so that
  // its arms point inwards.
  return [1, -1].flatMap((across) =>
    [1, -1].map((down) => {
      const [x, y] = [across > 0 ? inset : width - inset, down > 0 ? inset : height - inset];
      return group({ transform: `translate(${x} ${y}) scale(${across} ${down})` }, key);
    }),
  );
}
