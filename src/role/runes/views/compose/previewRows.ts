/*
 * Builds the rows that show random attributes around composing two runes: beforehand with the
 * chance of each outcome, afterwards with what came of it. Both paths end in rowOf, which turns an
 * attribute entry into its text and its separate fields.
 */
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { composeProspects, type RandomAttr, randomAttr, randomAttrsOf, randomAttrValue } from "../../attributes";
import { AttrOutcome, type ComposedAttr } from "../../protocol";
import { productOf, type Rune } from "../../rules";
import { randomAttrText } from "../runeTexts";

export interface PreviewRow {
  attr: string;
  /** In percent. */
  success: number;
  status: number;
  attrId: AttrKey;
  attrValue: string;
  grade: number;
}

/** Keeps 0.57 × 100 from being cut down to 56. */
const ROUNDING_SLACK = 1e-9;

function rowOf(entry: RandomAttr, status: number, success: number, textKey?: string): PreviewRow {
  const { key: attrId, grade } = entry;
  return { attr: randomAttrText(entry, textKey), success, status, attrId, attrValue: randomAttrValue(entry), grade };
}

export function previewRows(first: Rune | undefined, second: Rune | undefined): PreviewRow[] {
  // The second rune's attributes count only when there is no first rune or the first has a
  // product; otherwise the prospects rest on the first alone.
  const merged = second && (!first || productOf(first)) ? randomAttrsOf(second) : [];
  return composeProspects(first ? randomAttrsOf(first) : [], merged).map((prospect) => {
    const { op, chance } = prospect;
    // A raised attribute keeps its fraction, so a chance of 0.125 gives 12.5, while the other
    // outcomes are cut to 12.
    if (op === AttrOutcome.Raised) return rowOf(prospect, op, 100 * chance, "rune075");
    return rowOf(prospect, op, Math.floor(100 * chance + ROUNDING_SLACK));
  });
}

export function resultRows(attrs: readonly ComposedAttr[]): PreviewRow[] {
  return attrs.flatMap(({ attr, grade, op }) => {
    const entry = randomAttr(Number(attr), grade);
    // An empty array makes flatMap drop the row when no entry is found.
    return entry ? rowOf(entry, op, 0) : [];
  });
}
