/*
 * Wraps content in a group whose SVG filter is built from a short chain of primitives. In glow and
 * outline, steepen stores its result as "shape" and paintBehind reads it by that name, so steepen
 * must come first.
 */
import { BLACK, type Color } from "./color";
import { define, element, group, type Markup } from "./svg";

/** A light around the content. */
export function glow(color: Color, radius: number, ...content: Markup[]): string {
  const light = [element("feGaussianBlur", { in: "SourceAlpha", stdDeviation: radius / 2 }), steepen(1.6)];
  return filtered([light, paintBehind(color)], content);
}

/** A line around the content's silhouette, with round corners. */
export function outline(color: Color, width: number, ...content: Markup[]): string {
  // The steep slope turns the blur into a nearly hard edge: alpha 0.025 gives 12 * 0.025 - 0.3 =
  // 0, and about 0.108 already gives 1.
  const spread = [element("feGaussianBlur", { in: "SourceAlpha", stdDeviation: width * 0.66 }), steepen(12, -0.3)];
  return filtered([spread, paintBehind(color)], content);
}

/** A soft shadow that falls `distance` below the content. */
export function shadow(distance: number, ...content: Markup[]): string {
  const drop = { dx: 0, dy: distance, stdDeviation: distance * 0.7, floodColor: BLACK, floodOpacity: 0.5 };
  return filtered(element("feDropShadow", drop), content);
}

export function blur(radius: number, ...content: Markup[]): string {
  return filtered(element("feGaussianBlur", { stdDeviation: radius / 2 }), content);
}

/** The content without its colours, for what is locked or disabled. */
export function greyed(...content: Markup[]): string {
  return filtered(element("feColorMatrix", { type: "saturate", values: 0 }), content);
}

/** The content's shape in one colour. */
export function silhouette(floodColor: Color, ...content: Markup[]): string {
  const paint = element("feComposite", { in2: "SourceAlpha", operator: "in" });
  return filtered([element("feFlood", { floodColor }), paint], content);
}

function steepen(slope: number, intercept = 0): string {
  return element("feComponentTransfer", { result: "shape" }, element("feFuncA", { type: "linear", slope, intercept }));
}

function paintBehind(floodColor: Color): Markup {
  // Inputs left out take the previous result: the flood is cut to the shape, then merged beneath
  // the original graphic.
  return [
    element("feFlood", { floodColor }),
    element("feComposite", { in2: "shape", operator: "in" }),
    element("feMerge", {}, element("feMergeNode", {}), element("feMergeNode", { in: "SourceGraphic" })),
  ];
}

function filtered(primitives: Markup, content: Markup): string {
  // SVG's default margin of 10% would clip wide effects, so this leaves half the content's box on
  // each side. Filters otherwise compute in linear RGB, which would shift blended colours.
  const region = { x: "-50%", y: "-50%", width: "200%", height: "200%", colorInterpolationFilters: "sRGB" };
  return group({ filter: define("filter", region, primitives) }, content);
}
