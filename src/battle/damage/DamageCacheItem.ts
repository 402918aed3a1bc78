import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { resources } from "@/engine";
import { glyphSource } from "@/widgets/numbers/glyphNames";
import type { DamageStyle } from "./DamageConfig";
import type { DamageView2 } from "./DamageView2";
import { DamageFont } from "./damageFonts";

/** The outlines of neighbouring glyphs overlap. */
const SPACING = -8;
const UNTINTED = 0xffffff;
/** Numbers from ten of a unit upwards are shown in that unit. */
const UNITS = [
  { amount: 100_000_000, name: "亿" },
  { amount: 10_000, name: "万" },
];

/** Makes the numbers of one style. */
export class DamageCacheItem {
  constructor(private readonly style: DamageStyle) {}

  /** A view that holds the value, and is yet to be started. */
  createDamage(value: number): DamageView2 {
    const { motion, font = DamageFont.Plain, tint = UNTINTED, size = 1, word, sign = "" } = this.style;
    const wordGlyph = word && resources.getTexture(glyphSource(font, word));
    const digits = word && value === 0 ? [] : App.bitmapNum.getTextures(font, sign + damageText(value));
    const view = GObj.create(motion);
    view.setGlyphs(wordGlyph ? [wordGlyph, ...digits] : digits, SPACING);
    view.tint = tint;
    view.size = size;
    return view;
  }
}

export function damageText(value: number): string {
  const unit = UNITS.find(({ amount }) => value >= amount * 10);
  return unit ? `${Math.floor((value * 10) / unit.amount) / 10}${unit.name}` : String(Math.floor(value));
}
