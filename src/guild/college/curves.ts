import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";

/** A row's base count, which is added once more after every so many levels. */
const growing =
  (levels: number, place = 0) =>
  ({ fp }: UpgradeTemp, target: number): number =>
    (numbersOf(fp)[place] ?? 1) * (1 + Math.floor((target - 1) / levels));

/** The goods that reaching a level takes. */
export const costCurves = {
  getFamilyCollegeCost: growing(5),
  getFamilyCollegeAdvanceCost: growing(1),
  getFamilyCollegeFiveElementCost1: growing(2),
  getFamilyCollegeFiveElementCost2: growing(2, 1),
  getFamilyCollegeStarCost: growing(1),
};

/** Each level is worth a fiftieth more than the last. */
export const familyCollegeUpAttr = (value: number, _row: UpgradeTemp, level: number): number =>
  Math.round(value * level * (1 + (level - 1) / 100));

/** Each advance is worth as much as the first one, and half of it more with every further one. */
export const familyCollegeStepAttr = (value: number, grade: number): number =>
  Math.round((value * grade * (grade + 3)) / 4);
