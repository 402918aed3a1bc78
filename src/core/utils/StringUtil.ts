import { stripMarkup } from "@/engine/text/markup";
import { measureAdvance } from "@/engine/text/measure";
import { cssColor, DEFAULT_TEXT_STYLE } from "@/engine/text/TextStyle";
import { random } from "@/engine/time/random";
import { fillPlaceholders, Language, type TextArgument } from "../text/Language";
import { toChars } from "./basics";
import { ComConst } from "./ComConst";
import { dateTexts } from "./dateTexts";
import { GMath } from "./GMath";
import { sumOf } from "./lists";
import { NumberUtil } from "./NumberUtil";
import { numberWords } from "./numberWords";
import { Sex, StringConst } from "./StringConst";

type Source = string | number | null | undefined;

/** The kinds of purchase limit, most frequent reset first: the limit's field, its text and the bought count's field. */
const SHOP_LIMITS = [
  ["storaged", "shop61", "db"],
  ["storagew", "shop62", "wb"],
  ["storagem", "shop63", "mb"],
  ["storagel", "shop80", "lb"],
  ["storage", "shop79", "lb"],
] as const;
export type ShopLimits = Partial<Record<(typeof SHOP_LIMITS)[number][0 | 2], number>>;
const IN_STOCK_COLOR = "#0d8301";
const SOLD_OUT_COLOR = "#ff2d2d";

/** Grades above this one are super-VIP levels, counted from 1 again. */
export const TOP_VIP_GRADE = 16;

/** The letters that stand for symbols in the bitmap fonts. */
const GLYPH_CODES: Record<string, string> = { ".": "d", 万: "w", 亿: "y" };
const ELLIPSIS = "…";
const COLOR_ATTRIBUTE = /\s+color\s*=\s*(?:"[^"]*"|'[^']*'|[^\s>]+)/gi;

function split(text: Source, separator: string): string[] {
  return toChars(text).split(separator).filter(Boolean);
}

function colorAttribute(color: number | string): string {
  return ` color="${typeof color === "number" ? cssColor(color) : color}"`;
}

function pickName(names: readonly string[]): string {
  return names[GMath.randomInt(1, names.length) - 1] ?? "";
}

const shortNumber = (value = 0, decimals = 1): string => NumberUtil.toString(value, decimals);
const preciseNumber = (value = 0): string => NumberUtil.toString(value, 2);

/** Configuration texts into values, and values into what labels show. */
export const StringUtil = {
  // Configuration texts. A missing text gives an empty result.

  /** "a,b|c,d" → [["a", "b"], ["c", "d"]] */
  getArrBySplit: (text: Source): string[][] => split(text, ComConst.SPL2).map((row) => row.split(ComConst.SPL1)),
  /** "1,2,3" → [1, 2, 3] */
  getNumArrBySplit: (text: Source, separator: string = ComConst.SPL1): number[] => split(text, separator).map(Number),
  /** "1,2|3,4" → [[1, 2], [3, 4]] */
  getDoubleNumArrBySplit: (text: Source): number[][] => StringUtil.getArrBySplit(text).map((row) => row.map(Number)),

  /** "1,20|3,40" → { 1: 20, 3: 40 } */
  getObjBySplit(text: Source): Record<string, number> {
    return Object.fromEntries(StringUtil.getArrBySplit(text).map(([key, value]) => [key, Number(value ?? 0)]));
  },

  campStepAwardArray(text: Source): [step: number, id: number][] {
    return StringUtil.getDoubleNumArrBySplit(text).map(([step = 0, id = 0]) => [step, id]);
  },

  /** Whether the bit at a position, counted from 1, is set. Masks may be wider than 32 bits. */
  getValByBinaryAndIndex(mask: number | undefined, position: number): boolean {
    return position >= 1 && Math.floor((mask ?? 0) / 2 ** (position - 1)) % 2 === 1;
  },

  // Numbers

  /** Power: in full below a million, so that every gain shows. */
  formatNumber: (value = 0): string => NumberUtil.toString2(value, value >= NumberUtil.num9 ? 2 : 0),
  formatNumber_2: (value = 0): string => NumberUtil.toString1(value),
  formatNumber_3: shortNumber,
  /** The usual short form: "9999", "1.5万", "1.2亿". */
  formatNumber_4: shortNumber,
  formatNumber_6: preciseNumber,
  /** The short form in the letters of the bitmap fonts. */
  formatNumber_7: (value = 0): string => StringUtil.replaceSymbol(shortNumber(value)),
  formatNumber_8: shortNumber,
  formatNumber_10: preciseNumber,
  /** "1,234,567" */
  formatNumber_11: (value: number | string = 0): string => Number(value).toLocaleString("en-US"),
  retain: (value: number, decimals: number): string => String(GMath.toFixed(value, decimals)),

  /** The letter of the bitmap fonts for a point or a unit character. */
  formatTextToAz: (character: string): string => GLYPH_CODES[character] ?? character,
  /** "1.5万" → "1d5w" */
  replaceSymbol: (text: string): string => [...text].map(StringUtil.formatTextToAz).join(""),

  /** 105 → "一百零五" */
  getNumString(value: number): string {
    return numberWords(value, Language.getString("public256").split(","), "public257", "public258");
  },

  /** Like `getNumString`, in the digits and unit letters of the bitmap font of stages: 25 → "2s5". */
  getNumBitString(value?: number): string {
    return value ? numberWords(value, [..."0123456789"], "public264", "public264_1") : "0";
  },

  /** The number that a VIP badge shows for a grade. */
  getVipLv(grade: number, isSuper = grade > TOP_VIP_GRADE): number {
    return isSuper ? Math.max(0, grade - TOP_VIP_GRADE) : grade;
  },

  getVipStr(grade: number): string {
    return Language.getString(grade > TOP_VIP_GRADE ? "svipGrade" : "vipGrade", StringUtil.getVipLv(grade));
  },

  formatLogDate: dateTexts.formatLogDate,

  /** How much of a limited offer is left, as markup; empty for an offer without a limit. */
  getLimitStrByShopInfo(offer: ShopLimits | undefined): string {
    for (const [limitField, key, boughtField] of SHOP_LIMITS) {
      const limit = offer?.[limitField];
      if (!limit) continue;
      const left = limit - (offer[boughtField] ?? 0);
      return Language.getString(key, left > 0 ? IN_STOCK_COLOR : SOLD_OUT_COLOR, left, limit);
    }
    return "";
  },

  // Texts and markup

  getString: (template: string | undefined, ...args: TextArgument[]): string => fillPlaceholders(template ?? "", args),
  addColor: (text: TextArgument, color: number | string): string => `<font${colorAttribute(color)}>${text}</font>`,
  excludeHtml: stripMarkup,

  /** Gives every coloured stretch one colour; without one, they take their label's. */
  changeAllColorStr(markup: string, color?: number | string): string {
    return markup.replace(COLOR_ATTRIBUTE, () => (color === undefined ? "" : colorAttribute(color)));
  },

  /** The server's chat lines carry their colour and link tags in square brackets: turns those back into markup. */
  replaceStrToHtmlLabel: (text: string): string => text.replace(/\[(\/?(?:font|a|u)(?:\s[^[\]<>]*)?)\]/g, "<$1>"),

  /** Shortens a plain text, with an ellipsis, until it fits a width. */
  changeOverWidthTxt(width: number, text: string, size = DEFAULT_TEXT_STYLE.size): string {
    const style = { ...DEFAULT_TEXT_STYLE, size };
    const fits = (candidate: string) => sumOf([...candidate], (character) => measureAdvance(character, style)) <= width;
    if (fits(text)) return text;
    const kept = [...text];
    while (kept.length > 0 && !fits(kept.join("") + ELLIPSIS)) kept.pop();
    return kept.join("") + ELLIPSIS;
  },

  // Names

  /** The length that name limits count: 1 for an ASCII character and 2 for any other. */
  getStringLength(text: string): number {
    return sumOf([...text], (character) => (character.charCodeAt(0) < 128 ? 1 : 2));
  },

  randomPack(sex: number = random.next() > 0.5 ? Sex.BOY : Sex.GIRL): string {
    return pickName(StringConst.NAME_FRONT) + pickName(sex === Sex.BOY ? StringConst.NAME_BOY : StringConst.NAME_GIRL);
  },

  randomName: (): string => StringUtil.randomPack(),
};
