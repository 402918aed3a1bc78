/*
 * Supplies the pictures for the attributes that a phantom card can give: an icon and a lettered
 * name for each, and a number font for their values. EMBLEMS drives it all, and its keys also form
 * the type that cards.ts uses for its specials.
 */
import { PHANTOM_ATTR_FONT } from "@/advance/phantom/phantomArt";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { UIConst } from "@/core/ui/UIConst";
import type { Tone } from "../../art/color";
import { lettering } from "../../art/recipes/lettering";
import { skillIcon } from "../../art/recipes/skillIcon";
import { defineContent } from "../../build/defineContent";
import { ATTRIBUTE_NAMES } from "../../core/attributes";
import { numberFonts } from "../../widgets/numbers/numberFonts";

/**
 * Here satisfies checks the entries yet keeps the exact keys, so PhantomAttr is these six names
 * and not every AttrKey.
 */
const EMBLEMS = {
  hp: ["hearts", "green"],
  atk: ["crossed-swords", "orange"],
  def: ["energy-shield", "blue"],
  henshin_time: ["hourglass", "cyan"],
  henshin_charge: ["spark-spirit", "violet"],
  henshin_dmgup: ["fire-ring", "red"],
} satisfies Partial<Record<AttrKey, [string, Tone]>>;

/** What a phantom card may give: each has its own pictures in the card's list. */
export type PhantomAttr = keyof typeof EMBLEMS;

/**
 * An entry becomes two frames: hp gives phd_attr_hp and phd_name_hp.
 */
const emblems = Object.entries(EMBLEMS).flatMap(([key, [subject, tone]]) => [
  [`phd_attr_${key}`, skillIcon(subject, tone as Tone, 32)],
  [`phd_name_${key}`, lettering(ATTRIBUTE_NAMES[key as PhantomAttr], { size: 17, tone: "silver" })],
]);

export default defineContent({
  sheets: {
    phantomgod: { group: UIConst.PHANTOM_XIAN, frames: Object.fromEntries(emblems) },
    ...numberFonts({ [PHANTOM_ATTR_FONT]: { size: 19, tone: "green", symbols: { a: "+", b: "%", d: ".", s: "秒" } } }),
  },
});
