import { nsUpAttrPower } from "@/advance/formulas/gradeFormulas";
import { getSkgmRSPartCost } from "@/advance/formulas/partCurves";
import type { UpgradeTemp } from "@/core/config/rows";
import { PER_MILLE } from "@/core/utils/shares";

/** Each star of a sword adds this much more than the one before, as it needs all parts. */
const STAR_GROWTH = 0.2;

export const nSStarAttrFunc = (value: number, star: number): number =>
  Math.round(value * star * (1 + (star - 1) * STAR_GROWTH));

export const nSPartStarAttrFunc = (value: number, star: number): number => value * star;

export const nsUpAttr = (value: number, row: UpgradeTemp, grade: number): number =>
  grade > 0 ? Math.round((value * nsUpAttrPower(row, grade)) / PER_MILLE) : 0;

/** The items that a part's next star takes. */
export const nSPartStarCostFunc = (_part: UpgradeTemp, star: number): number => getSkgmRSPartCost(star);

export const upPartCost = (level: number): number => level + 1;
