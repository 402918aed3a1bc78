/** Every picture font lies in this one sheet. Pure: the content build names the glyphs by it. */
export const GLYPH_SHEET = "bitmapchars";

/** The fonts that several features draw. Any other is added by the feature that uses it. */
export const NumberFont = {
  Vip: 2,
  Power: 4,
  Rank: 36,
  Level: 63,
  PowerUp: 64,
  Grade: 74,
  Percent: 77,
  Stars: 82,
  SuperVip: 116,
} as const;

export function glyphPrefix(font: number): string {
  return `char_${font}_`;
}

export function glyphSource(font: number, character: string): string {
  return `${GLYPH_SHEET}_json.${glyphPrefix(font)}${character}_png`;
}
