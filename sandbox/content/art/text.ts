import { readFileSync } from "node:fs";
import { Blob, Face, Font } from "harfbuzzjs";
import { type Color, WHITE } from "./color";
import { pictureFaults } from "./pictureFaults";
import { type Paint, path, rounded } from "./svg";
import { type Typeface, typefaceFile } from "./typefaces";

export interface TextStyle {
  size: number;
  /** Bold sans when absent. */
  font?: Typeface;
  fill?: Paint;
  stroke?: Color;
  /** How far the stroke reaches beyond the letters. */
  strokeWidth?: number;
  /** Extra room between characters. */
  spacing?: number;
  /** Which part of the line lies on `x`; its middle when absent. */
  align?: keyof typeof ALIGNMENT;
}

const ALIGNMENT = { left: 0, center: 0.5, right: 1 };
const UNITS_PER_EM = 1000;
/** Chinese characters are centred this far above the baseline, in ems. */
const MIDDLE_HEIGHT = 0.38;

/** What every typeface shows for a character that it lacks. */
const EMPTY_BOX = 0;

const fonts = new Map<Typeface, Font>();

/** One line of text, vertically centred on `y`. It is drawn as outlines, so no machine's own fonts take part. */
export function text(content: string, x: number, y: number, style: TextStyle): string {
  const { size, fill = WHITE, stroke, strokeWidth = size / 12, align = "center" } = style;
  const scale = size / UNITS_PER_EM;
  const baseline = y + size * MIDDLE_HEIGHT;
  let pen = x - textWidth(content, style) * ALIGNMENT[align];
  let outlines = "";
  for (const character of content) {
    const { font, glyph } = glyphOf(character, style);
    outlines += font.glyphToPath(glyph).replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, glyphX: string, glyphY: string) => {
      return `${rounded(pen + Number(glyphX) * scale)},${rounded(baseline - Number(glyphY) * scale)}`;
    });
    pen += advanceOf(character, style);
  }
  const letters = path(outlines, { fill });
  if (stroke === undefined) return letters;
  return path(outlines, { fill: stroke, stroke, strokeWidth: strokeWidth * 2, strokeLinejoin: "round" }) + letters;
}

export function textWidth(content: string, style: TextStyle): number {
  return [...content].reduce((width, character) => width + advanceOf(character, style), -(style.spacing ?? 0));
}

/** The same style, made smaller if the text would be wider than `width`. */
export function fitted(content: string, width: number, style: TextStyle): TextStyle {
  const scale = Math.min(1, width / Math.max(1, textWidth(content, style)));
  return { ...style, size: style.size * scale, spacing: (style.spacing ?? 0) * scale };
}

function advanceOf(character: string, style: TextStyle): number {
  const { font, glyph } = glyphOf(character, style);
  return (font.glyphHAdvance(glyph) * style.size) / UNITS_PER_EM + (style.spacing ?? 0);
}

function glyphOf(character: string, { font: typeface = "bold" }: TextStyle): { font: Font; glyph: number } {
  const font = fonts.get(typeface) ?? new Font(new Face(new Blob(readFileSync(typefaceFile(typeface)))));
  fonts.set(typeface, font);
  const glyph = font.nominalGlyph(character.codePointAt(0) ?? 0);
  if (glyph === undefined) pictureFaults.report(`The ${typeface} typeface has no "${character}"`);
  return { font, glyph: glyph ?? EMPTY_BOX };
}
