import { GLYPH_SHEET, glyphPrefix } from "@/widgets/numbers/glyphNames";
import { type GlyphOptions, glyphs } from "../../art/recipes/glyphs";
import type { SheetRecipe } from "../../build/defineContent";

/** What a shortened amount or a gain is spelt with, beside the digits. */
export const AMOUNT_SYMBOLS = { a: "+", d: ".", w: "万", y: "亿" };

/** Picture fonts by number, as `sheets` of a content module: `numberFonts({ 93: { size: 30, symbols: { b: "%" } } })`. */
export function numberFonts(fonts: Record<number, GlyphOptions>, group = "main"): Record<string, SheetRecipe> {
  const frames = Object.entries(fonts).flatMap(([font, options]) =>
    Object.entries(glyphs(glyphPrefix(Number(font)), options)),
  );
  return { [GLYPH_SHEET]: { group, frames: Object.fromEntries(frames) } };
}
