import { runeRandomAttrs } from "@/advance/formulas/runeRandomAttrs";
import { type AttrKey, AttrKind, attrKind } from "@/core/attributes/attributeKeys";
import { ownAttrKeys } from "@/core/attributes/attributeLines";
import { mapAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { getRuneNewAttrSucc, getRuneUpAttrSucc, getRuneUpGrade, runeAttrs } from "./formulas";
import { AttrOutcome } from "./protocol";
import { levelOf, type Rune, templateOfRune } from "./rules";

/** A random attribute: the first attribute of a record, at a grade. */
export interface RandomAttr {
  attr: number;
  grade: number;
  key: AttrKey;
  record: AttributeTemp;
}

/** What may become of an attribute in a compose. */
export interface AttrProspect extends RandomAttr {
  op: number;
  /** From 0 to 1. */
  chance: number;
}

export function randomAttr(attr: number, grade: number): RandomAttr | undefined {
  const record = TemplateManager.getAttriTempsById(attr);
  const [key] = ownAttrKeys(record);
  return record && key ? { attr, grade, key, record } : undefined;
}

/** Malformed entries, and those that name no record, are left out. */
export function randomAttrsOf({ p6 = "" }: Rune): RandomAttr[] {
  return p6.split(ComConst.SPL2).flatMap((entry) => {
    const fields = entry.split(ComConst.SPL1);
    return (fields.length === 2 && randomAttr(Number(fields[0]), Number(fields[1]))) || [];
  });
}

export function formatRandomAttrs(attrs: readonly RandomAttr[]): string {
  return attrs.map(({ attr, grade }) => [attr, grade].join(ComConst.SPL1)).join(ComConst.SPL2);
}

/** As it is shown: a rate in percent. */
export function randomAttrValue({ attr, grade, key, record }: RandomAttr): string {
  const base = record[key] ?? 0;
  return runeRandomAttrs(grade, attrKind(key) === AttrKind.Rate ? `${base / PER_MILLE_IN_PERCENT}%` : base, attr) ?? "";
}

function randomAttrRecord(entry: RandomAttr): AttributeTemp {
  const { key, record } = entry;
  const unit = attrKind(key) === AttrKind.Rate ? PER_MILLE_IN_PERCENT : 1;
  const value = (Number.parseFloat(randomAttrValue(entry)) || 0) * unit;
  return { [key]: value, attrcap: Math.round(((record.attrcap ?? 0) * value) / (record[key] || 1)) };
}

export function fixedAttrsOf(rune: Rune, level = levelOf(rune)): AttributeTemp | undefined {
  const { p1, p2: growth = 0, p3: leap = 0 } = templateOfRune(rune) ?? {};
  const record = TemplateManager.getAttriTempsById(p1);
  return record && mapAttrs(record, (base) => runeAttrs(level, base, growth, leap));
}

/** All that a rune gives while it is inlaid, with its power. */
export function attrsOf(rune: Rune): AttributeTemp {
  return sumAttrs([fixedAttrsOf(rune), ...randomAttrsOf(rune).map(randomAttrRecord)]);
}

/** The first rune's attributes, raised where the second shares them, and then those that only the second has. */
export function composeProspects(first: readonly RandomAttr[], second: readonly RandomAttr[]): AttrProspect[] {
  const own = first.map((entry): AttrProspect => ({ ...entry, op: AttrOutcome.Kept, chance: 1 }));
  const added: AttrProspect[] = [];
  for (const entry of second) {
    const shared = own.find(({ key }) => key === entry.key);
    if (!shared) {
      added.push({ ...entry, op: AttrOutcome.New, chance: getRuneNewAttrSucc(entry.grade) });
      continue;
    }
    const sum = shared.grade + entry.grade;
    const lower = Math.min(shared.grade, entry.grade);
    shared.op = AttrOutcome.Raised;
    shared.chance = getRuneUpAttrSucc(lower, sum);
    shared.grade = getRuneUpGrade(sum - lower, sum, lower);
  }
  return [...own, ...added];
}
