/** The one style of all figures: softly shaded shapes inside an ink line. */
import { darken, lighten, mix } from "../art/color";
import { vertical } from "../art/gradients";
import { type Attributes, type Definition, group, type Markup, path, rounded } from "../art/svg";

export const INK = 0x251c33;
export const GOLD = 0xf3c654;
const LINE_WIDTH = 1.5;

const shadings = new Map<number, Definition>();

/** Lit from above, with a cool shadow. */
function shaded(color: number): Definition {
  const shading = shadings.get(color) ?? vertical(lighten(color, 0.16), color, mix(color, 0x3a3470, 0.2));
  shadings.set(color, shading);
  return shading;
}

export function inked(color: number, strokeWidth = LINE_WIDTH): Attributes {
  return { fill: shaded(color), stroke: mix(darken(color, 0.5), INK, 0.7), strokeWidth, strokeLinejoin: "round" };
}

export function line(d: string, stroke: number, strokeWidth = LINE_WIDTH, opacity?: number): string {
  return path(d, { fill: "none", stroke, strokeWidth, strokeLinecap: "round", strokeLinejoin: "round", opacity });
}

/** A thick stroke with an ink edge: a ribbon, a limb, a collar. */
export function band(d: string, color: number, width: number): string {
  return line(d, mix(darken(color, 0.5), INK, 0.7), width + 2.2) + line(d, color, width);
}

export interface Placement {
  x?: number;
  y?: number;
  /** Degrees, clockwise. */
  turn?: number;
  scale?: number;
  scaleX?: number;
  opacity?: number;
}

export function at({ x = 0, y = 0, turn = 0, scale = 1, scaleX = scale, opacity }: Placement, ...content: Markup[]) {
  const [left, top, degrees, wide, high] = [x, y, turn, scaleX, scale].map(rounded);
  return group({ transform: `translate(${left} ${top}) rotate(${degrees}) scale(${wide} ${high})`, opacity }, content);
}

/** Draws something and its mirror image. */
export function paired(...content: Markup[]): string {
  return at({ scaleX: -1 }, content) + at({}, content);
}

/** A sine of a phase that runs from 0 to 1. */
export function wave(phase: number): number {
  return rounded(Math.sin(phase * 2 * Math.PI));
}
