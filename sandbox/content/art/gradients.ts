import { alpha, type Color, mix, shades, type Tone } from "./color";
import { type Attributes, type Definition, define, element } from "./svg";

/** A colour, spaced evenly with the others, or `[offset from 0 to 1, colour]`. */
export type Stop = Color | readonly [offset: number, color: Color];

export function vertical(...stops: Stop[]): Definition {
  return gradient("linearGradient", { x2: 0, y2: 1 }, stops);
}

export function horizontal(...stops: Stop[]): Definition {
  return gradient("linearGradient", {}, stops);
}

/** From the centre outwards. */
export function radial(...stops: Stop[]): Definition {
  return gradient("radialGradient", {}, stops);
}

/** A soft light that fades to nothing at the rim of its shape. */
export function halo(color: number, strength = 1): Definition {
  return radial(...[1, 0.72, 0.34, 0.1, 0].map((share) => alpha(color, share * strength)));
}

/** The stops of a band that fades in up to `from` and out again after `to`, for `horizontal` or `vertical`. */
export function fadingEnds(color: number, opacity: number, from: number, to = 1 - from): Stop[] {
  return [alpha(color, 0), [from, alpha(color, opacity)], [to, alpha(color, opacity)], alpha(color, 0)];
}

/** A tone as polished metal, lit from above. */
export function metal(tone: Tone): Definition {
  const { light, base, dark } = shades(tone);
  return vertical([0.05, light], [0.6, base], [1, mix(base, dark, 0.45)]);
}

export function gradient(tag: "linearGradient" | "radialGradient", attributes: Attributes, stops: Stop[]): Definition {
  const elements = stops.map((stop, index) => {
    const [offset, stopColor] = typeof stop === "object" ? stop : [index / Math.max(1, stops.length - 1), stop];
    return element("stop", { offset, stopColor });
  });
  return define(tag, attributes, elements);
}
