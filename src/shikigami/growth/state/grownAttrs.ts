import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { type MaybeAttrs, mapAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";

type Growth = (value: number, grade: number) => number;

/** The first record of a block of attributes, grown to a grade; nothing at grade 0. */
export function grownAttrs(
  base: number | undefined,
  grade: number,
  grow: Growth = (value) => value * grade,
): MaybeAttrs {
  const record = base && grade > 0 ? TemplateManager.getAttriTempsById(base + 1) : undefined;
  return record && mapAttrs(record, (value) => grow(value, grade));
}

/** A track earns a bonus at grade 11, 21 and so on. */
export const bonusesAt = (grade: number): number => Math.max(0, Math.floor((grade - 1) / GRADES_PER_STEP));

export const totalPower = (records: readonly MaybeAttrs[]): number => sumOf(records, powerOf);
