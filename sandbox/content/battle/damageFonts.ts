/*
 * Draws the picture fonts for damage numbers, plain and gold, as frames of one glyph sheet. Each
 * font takes the shared signs and its own words, and names each frame by the font's prefix and the
 * sign's key, so the same sign can stand in both.
 */
import { DAMAGE_WORDS, DamageFont } from "@/battle/damage/damageFonts";
import { GLYPH_SHEET, glyphPrefix } from "@/widgets/numbers/glyphNames";
import { WHITE } from "../art/color";
import { vertical } from "../art/gradients";
import { type Picture, picture } from "../art/picture";
import { group, type Paint } from "../art/svg";
import { text, textWidth } from "../art/text";
import { defineContent } from "../build/defineContent";

/**
 * Digits, plus and minus are their own keys; the point and the two Chinese units go by letters.
 */
const SYMBOLS = { ...Object.fromEntries([..."0123456789+-"].map((sign) => [sign, sign])), d: ".", w: "万", y: "亿" };
/** The room round a glyph for its outline, by which neighbours overlap. */
const MARGIN = 4.5;
const WORD_GAP = 5;

function glyph(shown: string, size: number, fill: Paint, stroke: number): Picture {
  const isChinese = /\p{Script=Han}/u.test(shown);
  const style = { size: isChinese ? size * 0.86 : size, font: "heavy", fill, stroke, strokeWidth: 3 } as const;
  // The outline needs the margin on both sides of the text.
  const inkWidth = Math.ceil(textWidth(shown, style) + 2 * MARGIN);
  const height = size + 8;
  const transform = `translate(${inkWidth / 2} ${height / 2 - 1}) skewX(-6)`;
  // Only a longer word gets the gap, and all of it on the right, since the text is centred on
  // `inkWidth`. Digits stay close together.
  return picture(inkWidth + (shown.length > 1 ? WORD_GAP : 0), height, () =>
    group({ transform }, text(shown, 0, 1.5, { ...style, fill: stroke }), text(shown, 0, 0, style)),
  );
}

function font(id: keyof typeof DAMAGE_WORDS, size: number, fill: Paint, stroke: number): Record<string, Picture> {
  // The font's words come last, so they win over a shared sign with the same key.
  const entries = Object.entries({ ...SYMBOLS, ...DAMAGE_WORDS[id] });
  return Object.fromEntries(entries.map(([name, shown]) => [glyphPrefix(id) + name, glyph(shown, size, fill, stroke)]));
}

export default defineContent({
  sheets: {
    [GLYPH_SHEET]: {
      group: "main",
      // Every player downloads this sheet before the first fight. It holds for all picture fonts.
      resolution: 1.5,
      frames: {
        ...font(DamageFont.Plain, 32, vertical(WHITE, [0.55, WHITE], 0xd9dde2), 0x14181c),
        ...font(DamageFont.Gold, 39, vertical(0xfffbd0, [0.45, 0xffdc3c], 0xff9a1a), 0x2a1004),
      },
    },
  },
});
