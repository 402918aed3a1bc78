import type { UpgradeTemp } from "@/core/config/rows";

/** The refinings that raise a world by a step. */
export const REFININGS_PER_STEP = 10;

export const stepAt = (refineGrade: number): number => 1 + Math.floor(refineGrade / REFININGS_PER_STEP);

// What the next grade takes

export const collectSecSkillCost = (grade: number): number => grade + 1;
export const collectSecAniCost = (grade: number): number => 2 * (grade + 1);
export const collectSecSwordCost = (grade: number): number => 2 * (grade + 1);

/** Each step makes refining dearer by the row's `p3`. */
export const getColleciontSSUpCost = (nextGrade: number, { p3 }: UpgradeTemp): number =>
  Number(p3 ?? 1) * Math.ceil(nextGrade / REFININGS_PER_STEP);
