import type { TextStyle } from "./TextStyle";

/** How much white a lit letter takes, from its top to its foot. */
const LIGHT = [0.58, 0.3];
/** A dark outline would swallow thin strokes; a fine rim of their own colour gives them body. */
const RIM = 0.4;

const channels = (color: number) => [(color >> 16) & 0xff, (color >> 8) & 0xff, color & 0xff] as const;

function isPureRed(color: number): boolean {
  const [red, green, blue] = channels(color);
  return red >= 0xc0 && Math.max(green, blue) <= 0x40;
}

function isDeepGreen(color: number): boolean {
  const [red, green, blue] = channels(color);
  return green >= 0x60 && green <= 0xa0 && Math.max(red, blue) <= 0x20;
}

function whiten(color: number, share: number): number {
  return channels(color).reduce((sum, value) => (sum << 8) | Math.round(value + (0xff - value) * share), 0);
}

/**
 * The style that a run is painted in. Pure red and deep green are hardly brighter than a dark panel, and tables and the
 * server send them too, so their letters are lit here, within a rim of that colour unless they have an outline.
 */
export function legibleStyle(style: TextStyle): TextStyle {
  if (style.gradient || !(isPureRed(style.textColor) || isDeepGreen(style.textColor))) return style;
  const gradient = LIGHT.map((share) => whiten(style.textColor, share));
  return style.stroke > 0 ? { ...style, gradient } : { ...style, gradient, stroke: RIM, strokeColor: style.textColor };
}
