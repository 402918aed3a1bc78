import { Language } from "@/core/text/Language";
import { ATTR_KEYS, type AttrKey, AttrKind, type AttrValues, attrKind, isAttrKey } from "./attributeKeys";

/** An attribute of a record, ready to be written. */
export interface AttrLine {
  key: AttrKey;
  name: string;
  isRate: boolean;
  /** A number for a flat attribute, a percent with one decimal for a rate. */
  shown: number | string;
}

/** These are kept in milliseconds, and shown in seconds. The names of the summon times give that unit. */
export const TRANSFORM_TIME = "henshin_time";
export const SUMMON_TIMES = ["lsummon_time", "ssummon_time"] as const;

export interface LineOptions {
  /** The attributes to list, in order. */
  keys?: readonly AttrKey[];
  /** Lists the same attributes, each with the value 0. */
  zero?: boolean;
  scale?: number;
  skipGodForce?: boolean;
  /** The durations to show in seconds. */
  inSeconds?: readonly AttrKey[];
}

export function attrName(key: AttrKey): string {
  return Language.getString(`attr_name_${key}`);
}

export function ownAttrKeys(record: AttrValues | undefined): AttrKey[] {
  return Object.keys(record ?? {}).filter(isAttrKey);
}

export function attrLine(key: AttrKey, value: number, inSeconds: readonly AttrKey[] = []): AttrLine {
  const isRate = attrKind(key) === AttrKind.Rate;
  const flatValue = inSeconds.includes(key) ? value / 1000 : value;
  return { key, name: attrName(key), isRate, shown: isRate ? (value / 10).toFixed(1) : flatValue };
}

/** The attributes that have a value in the record. */
export function attrLines(record: AttrValues | undefined, options: LineOptions = {}): AttrLine[] {
  const { keys = ATTR_KEYS, zero, scale = 1, skipGodForce, inSeconds } = options;
  return keys.flatMap((key) => {
    const value = record?.[key];
    if (!value || (skipGodForce && key === "god_force")) return [];
    return attrLine(key, zero ? 0 : value * scale, inSeconds);
  });
}

export function nameAndValueText(line: AttrLine, flatKey = "attr1", rateKey = "attr2"): string {
  return Language.getString(line.isRate ? rateKey : flatKey, line.name, line.shown);
}

export function valueText(line: AttrLine, flatKey = "attr011", rateKey = "attr012"): string {
  return Language.getString(line.isRate ? rateKey : flatKey, line.shown);
}
