import type { Tone } from "../color";
import { type Picture, picture } from "../picture";
import { group } from "../svg";
import { textWidth } from "../text";
import type { Typeface } from "../typefaces";
import { raisedText } from "./lettering";

export interface GlyphOptions {
  size: number;
  tone?: Tone;
  font?: Typeface;
  /** Leans forward, as damage numbers do. */
  slanted?: boolean;
  /** Empty room on either side of a glyph, for a font that is drawn with a negative spacing. */
  margin?: number;
  /** What other characters than the digits stand for: `{ a: "+", d: ".", w: "万" }`. */
  symbols?: Record<string, string>;
}

const SLANT_DEGREES = 10;

/** The frames of a picture font, named `prefix` and the character: `glyphs("char_4_", { size: 26 })`. */
export function glyphs(prefix: string, options: GlyphOptions): Record<string, Picture> {
  const characters = [...[..."0123456789"].map((digit) => [digit, digit]), ...Object.entries(options.symbols ?? {})];
  return Object.fromEntries(characters.map(([code, shown = ""]) => [prefix + code, glyph(shown, options)]));
}

function glyph(shown: string, { size, tone = "gold", font = "heavy", slanted, margin = 0 }: GlyphOptions): Picture {
  // Chinese characters fill their square, so they are set smaller to match the digits' height.
  const style = { size: /\p{Script=Han}/u.test(shown) ? size * 0.84 : size, font };
  const width = Math.ceil(textWidth(shown, style) + size * (slanted ? 0.2 : 0.08) + 1) + 2 * margin;
  const height = Math.ceil(size * 1.06 + 2);
  const transform = `translate(${width / 2} ${height * 0.48}) skewX(${slanted ? -SLANT_DEGREES : 0})`;
  return picture(width, height, () => group({ transform }, raisedText(shown, 0, 0, tone, style)));
}
