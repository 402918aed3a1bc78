import { StringUtil } from "@/core/utils/StringUtil";

/** The picture font of the rounds, in Chinese numerals. */
export const ROUND_FONT = 44;

/** "第三轮" and "二十五轮" in its letters. */
export const roundGlyphs = (round: number): string => `${round < 10 ? "d" : ""}${StringUtil.getNumBitString(round)}c`;
