import type { RectangleLike } from "../display/Rectangle";
import { ASCENT, type TextFragment, type TextLayout, type TextLine } from "./layoutText";
import { legibleStyle } from "./legibleStyle";
import { useFont } from "./measure";
import { cssColor, cssFont, type SlantedGradient } from "./TextStyle";

/** Room around the lines for accents, descenders and slanted glyphs, as a share of the size. */
const OVERHANG = 0.15;
/** From the baseline down, as shares of the size. */
const UNDERLINE_DROP = 0.16;
const STRIKE_DROP = -0.36;
const RULE_THICKNESS = 1 / 16;

/** How far the painted text reaches beyond its layout on every side. */
export function paintMargin(layout: TextLayout): number {
  let margin = 0;
  for (const line of layout.lines) {
    for (const { style } of line.fragments) margin = Math.max(margin, style.stroke + style.size * OVERHANG);
  }
  return Math.ceil(margin);
}

/** Paints a layout with its top left at the origin. `alignment` is 0 for left, 0.5 for centre and 1 for right. */
export function paintText(context: CanvasRenderingContext2D, layout: TextLayout, alignment: number): void {
  context.lineJoin = "round";
  // All outlines go first, or a run's outline would bite into the run before it.
  for (const paint of [paintOutline, paintFill]) {
    for (const line of layout.lines) {
      const indent = (layout.width - line.width) * alignment;
      for (const fragment of line.fragments) {
        paint(context, { ...fragment, style: legibleStyle(fragment.style) }, indent + fragment.x, baselineOf(line));
      }
    }
  }
}

function baselineOf(line: TextLine): number {
  return line.y + line.baseline;
}

function paintOutline(context: CanvasRenderingContext2D, { text, style }: TextFragment, x: number, y: number): void {
  if (style.stroke <= 0) return;
  useFont(context, cssFont(style));
  context.lineWidth = style.stroke * 2;
  context.strokeStyle = cssColor(style.strokeColor);
  context.strokeText(text, x, y);
}

function paintFill(context: CanvasRenderingContext2D, fragment: TextFragment, x: number, y: number): void {
  const { text, style, width } = fragment;
  useFont(context, cssFont(style));
  const box = { x, y: y - style.size * ASCENT, width, height: style.size };
  if (!style.gradient) context.fillStyle = cssColor(style.textColor);
  else if ("angle" in style.gradient) context.fillStyle = slantedGradient(context, style.gradient, box);
  else context.fillStyle = verticalGradient(context, style.gradient, box.y, box.height);
  context.fillText(text, x, y);
  const rule = (drop: number) =>
    context.fillRect(x, y + style.size * drop, width, Math.max(1, style.size * RULE_THICKNESS));
  if (style.underline) rule(UNDERLINE_DROP);
  if (style.struck) rule(STRIKE_DROP);
}

function verticalGradient(context: CanvasRenderingContext2D, stops: readonly number[], top: number, height: number) {
  const gradient = context.createLinearGradient(0, top, 0, top + height);
  for (const [index, color] of stops.entries()) {
    gradient.addColorStop(index / Math.max(1, stops.length - 1), cssColor(color));
  }
  return gradient;
}

function slantedGradient(context: CanvasRenderingContext2D, { angle, stops }: SlantedGradient, box: RectangleLike) {
  const reachX = (Math.cos(angle) * box.width) / 2;
  const reachY = (Math.sin(angle) * box.height) / 2;
  const centreX = box.x + box.width / 2;
  const centreY = box.y + box.height / 2;
  const gradient = context.createLinearGradient(centreX - reachX, centreY - reachY, centreX + reachX, centreY + reachY);
  for (const { offset, color } of stops) gradient.addColorStop(offset, cssColor(color));
  return gradient;
}
