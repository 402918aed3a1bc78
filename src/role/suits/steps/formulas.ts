import type { UpgradeTemp } from "@/core/config/rows";

const CAST_GAIN_PER_GRADE = 0.05;

// A row's `p1` is what each grade adds to the cost.

export const godQuenChingAttr = (value: number, grade: number, _row: UpgradeTemp): number => value * grade;

export const godCastAttr = (value: number, grade: number, _row: UpgradeTemp): number =>
  Math.round(value * grade * (1 + CAST_GAIN_PER_GRADE * (grade - 1)));

/** How many of the row's material it takes to reach the grade; quenching goes by the same curve. */
export const godCastCost = (grade: number, row: UpgradeTemp): number => grade * Number(row.p1 ?? 1);
