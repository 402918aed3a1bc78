import { isWide } from "./lineBreaking";
import { cssFont, type TextStyle } from "./TextStyle";

/** Gives the advance of one character. */
export type TextMeasurer = (character: string, style: TextStyle) => number;

/** Advances scale with the size, so each character is measured once per face, at this size. */
const REFERENCE_SIZE = 100;
const NARROW_ADVANCE = 0.55;

const advancesByFont = new Map<string, Map<string, number>>();
const advancesByStyle = new WeakMap<TextStyle, Map<string, number>>();
let context: CanvasRenderingContext2D | null | undefined;

/** Stands in for the font where there is no canvas. */
const estimateAdvance: TextMeasurer = (character, style) => style.size * (isWide(character) ? 1 : NARROW_ADVANCE);

export const measureAdvance: TextMeasurer = (character, style) => {
  context ??= typeof document === "undefined" ? null : document.createElement("canvas").getContext("2d");
  if (!context) return estimateAdvance(character, style);

  const advances = advancesOf(style);
  let advance = advances.get(character);
  if (advance === undefined) {
    useFont(context, cssFont(style, REFERENCE_SIZE));
    advance = context.measureText(character).width / REFERENCE_SIZE;
    advances.set(character, advance);
  }
  return advance * style.size;
};

/** Drops what was measured with a fallback face, once the real one has arrived. */
export function forgetAdvances(): void {
  for (const advances of advancesByFont.values()) advances.clear();
}

/** Without kerning and hinting, a text is exactly as wide as the sum of its characters. */
export function useFont(target: CanvasRenderingContext2D, font: string): void {
  target.font = font;
  target.fontKerning = "none";
  target.textRendering = "geometricPrecision";
}

function advancesOf(style: TextStyle): Map<string, number> {
  let advances = advancesByStyle.get(style);
  if (!advances) {
    const font = cssFont(style, REFERENCE_SIZE);
    advances = advancesByFont.get(font) ?? new Map<string, number>();
    advancesByFont.set(font, advances);
    advancesByStyle.set(style, advances);
  }
  return advances;
}
