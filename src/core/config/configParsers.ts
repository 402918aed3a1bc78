/*
 * Turns raw configuration values into numbers, texts, lists and maps, the richer parsers built on
 * the simpler ones. A part that is no number becomes NaN instead of an error, and a map keeps the
 * last value of a repeated key.
 */
import type { RawConfigValue } from "./TemplateManager";

// The common forms of configuration values. For "id,count|id,count" there is `parseGoodsList`.

export const asNumber = (raw: RawConfigValue): number => Number(raw);

export const asText = (raw: RawConfigValue): string => String(raw);

/** "a|b" */
export const asTexts = (raw: RawConfigValue): string[] => asText(raw).split("|");

/** "1,2,3" */
export const asNumbers = (raw: RawConfigValue): number[] => asText(raw).split(",").map(Number);

/** "1,2|3,4" */
export const asNumberRows = (raw: RawConfigValue): number[][] => asTexts(raw).map(asNumbers);

/** "1,10|2,20" as { 1: 10, 2: 20 } */
export const asNumberMap = (raw: RawConfigValue): Record<number, number> => Object.fromEntries(asNumberRows(raw));
