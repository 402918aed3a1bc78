/*
 * Helps features write rows of `privilegetemp` without counting ids or naming condition columns.
 * Small functions make pairs of a condition's type and value, `allOf` spreads up to three pairs
 * over the columns, and `privilegeRows` adds the ids and both types and keys the rows by id.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import type { PrivilegeTemp } from "@/core/config/rows";
import { TOP_VIP_GRADE } from "@/core/utils/StringUtil";
import { rowsBy } from "../build/defineContent";

/**
 * `allOf` reads the pair by position, so the type must come first.
 */
export type ConditionRecipe = readonly [type: number, value: number];

export const atLevel = (level: number): ConditionRecipe => [ConditionType.Level, level];
export const atChapter = (chapter: number): ConditionRecipe => [ConditionType.Chapter, chapter];
export const atVip = (grade: number): ConditionRecipe => [ConditionType.SuperVip, grade];
/** What texts call a grade that has no condition to name it. */
export const vipName = (grade: number): string =>
  grade > TOP_VIP_GRADE ? `SVIP${grade - TOP_VIP_GRADE}` : `VIP${grade}`;
export const onServerDay = (day: number): ConditionRecipe => [ConditionType.ServerDay, day];

export type PrivilegeRecipe = Omit<PrivilegeTemp, "id" | "masterType" | "sonType">;

const SON_TYPES_PER_FAMILY = 100_000;
const ROWS_PER_MEMBER = 100;

/** The condition columns of a row that wants all of these. */
export function allOf(first: ConditionRecipe, second?: ConditionRecipe, third?: ConditionRecipe): PrivilegeRecipe {
  // The first pair fills the columns without a number, the second those ending in 1, the third
  // those ending in 2. A missing pair leaves its columns out altogether.
  return {
    condictionType: first[0],
    condictionValue: first[1],
    ...(second && { condictionType1: second[0], condictionValue1: second[1] }),
    ...(third && { condictionType2: third[0], condictionValue2: third[1] }),
  };
}

/** Rows of `privilegetemp`, numbered in the order given: `privilegeRows(6, 1, [{ ...allOf(atVip(3)), reward: 2 }])`. */
export function privilegeRows(masterType: number, sonType: number, recipes: readonly PrivilegeRecipe[]) {
  // For types 6 and 1 this is (600000 + 1) × 100 = 60000100. A hundred rows fit before the ids run
  // into those of the next son type.
  const firstId = (masterType * SON_TYPES_PER_FAMILY + sonType) * ROWS_PER_MEMBER;
  const rows = recipes.map((recipe, index): PrivilegeTemp => ({ id: firstId + index, masterType, sonType, ...recipe }));
  return rowsBy("id", rows);
}
