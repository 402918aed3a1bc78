import type { AttributeTemp } from "@/core/config/rows";
import { type AttributeTemplate, createAttributeTemplate } from "./AttributeTemplate";
import { type AttrKey, isAttrKey } from "./attributeKeys";

export type MaybeAttrs = AttributeTemp | undefined;

/** A record has few of the many attributes, so it is read by its own columns. */
function summedKeys(record: AttributeTemp): (AttrKey | "attrcap")[] {
  return Object.keys(record).filter((key) => key === "attrcap" || isAttrKey(key));
}

/** A copy whose attributes and power have passed through `change`; its other columns stay. */
export function mapAttrs(record: AttributeTemp, change: (value: number) => number): AttributeTemp {
  const result = { ...record };
  for (const key of summedKeys(record)) {
    const value = record[key];
    if (value) result[key] = change(value);
  }
  return result;
}

/** Attributes are whole numbers, so a fractional factor rounds. */
export function scaleAttrs(record: AttributeTemp, factor: number): AttributeTemp {
  return mapAttrs(record, (value) => Math.round(value * factor));
}

/** Missing records count as empty. */
export function sumAttrs(records: Iterable<MaybeAttrs>): AttributeTemplate {
  const sum = createAttributeTemplate();
  const isSummed = (key: string): key is AttrKey => Object.hasOwn(sum, key);
  for (const record of records) {
    // Most of what is summed are sums themselves, with a column for everything and mostly zeros.
    for (const key in record) {
      const value = record[key as AttrKey];
      if (value && isSummed(key)) sum[key] += value;
    }
  }
  return sum;
}

/** The attributes of a mini-game unit, whose keys are that game's own. */
export type MiniAttrs = Record<string, number>;

export function scaleMiniAttrs(row: Readonly<MiniAttrs>, factor: number): MiniAttrs {
  return Object.fromEntries(Object.entries(row).map(([key, value]) => [key, value * factor]));
}

export function sumMiniAttrs(rows: readonly Readonly<MiniAttrs>[]): MiniAttrs {
  const sum: MiniAttrs = {};
  for (const [key, value] of rows.flatMap((row) => Object.entries(row))) sum[key] = (sum[key] ?? 0) + value;
  return sum;
}
