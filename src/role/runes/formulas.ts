import { PERCENT } from "@/core/utils/shares";

const TOP_ATTR_GRADE = 60;

const LEAST_CHANCE = 0.3;

/** The essence that the level after this one costs. */
export function getRuneConsume(level: number, factor: number): number {
  return Math.round(factor * (1 + level / 2));
}

/** A fixed attribute at a level: each level adds `growth` percent of its base, and each tenth `leap` percent more. */
export function runeAttrs(level: number, base: number, growth: number, leap: number): number {
  return Math.round((base * (PERCENT + (level - 1) * growth + Math.floor(level / 10) * leap)) / PERCENT);
}

/** The chance that an attribute which only the second rune has is taken over. */
export function getRuneNewAttrSucc(grade: number): number {
  return Math.max(LEAST_CHANCE, (90 - grade) / PERCENT);
}

/** The chance that a shared attribute is raised: the more alike the two grades, the better. */
export function getRuneUpAttrSucc(lower: number, sum: number): number {
  return sum > 0 ? LEAST_CHANCE + ((1 - LEAST_CHANCE) * 2 * lower) / sum : 1;
}

export function getRuneUpGrade(higher: number, sum: number, lower: number): number {
  return Math.min(TOP_ATTR_GRADE, sum, higher + Math.ceil(lower / 2));
}
