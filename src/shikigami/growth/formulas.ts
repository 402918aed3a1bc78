import { getSkgmRSPartCost } from "@/advance/formulas/partCurves";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import type { UpgradeTemp } from "@/core/config/rows";

/** How the add-ons of the shikigami grow. Each takes a value of the row's first attribute record. */

const ARTIFACT_GAIN = 0.5;
const ELEMENT_DAMAGE_PER_LEVEL = 10;

/** 1 at the first grade of an artifact piece, and half as much more for each further one. */
export const calSkgmArtifactRate = (grade: number): number => 1 + ARTIFACT_GAIN * Math.max(0, grade - 1);

/** The level by which an artifact's skill text names its element damage. All elements count alike. */
export const turnSkgmArtifactGrade = (_slot: number, damage: number): number =>
  Math.ceil(damage / ELEMENT_DAMAGE_PER_LEVEL);

const timesGrade = (value: number, grade: number): number => value * grade;

/** What this folder adds to `ComputeFormula`. */
export const skgmFormulas = {
  shikigamiArtifactAttr: (value: number, grade: number): number => Math.round(value * calSkgmArtifactRate(grade)),
  getSkgmRSPartAttr: timesGrade,
  getSkgmRSPartCost,
  /** The items that the grade after this one of an artifact piece takes. */
  getSkgmUpCost: (grade: number): number => 1 + grade,
  getSkgTreaZhuLingAttr: timesGrade,
  /** By the number of bonuses reached. */
  getSkgTreaZhuLingAttr2: timesGrade,
  /** The items that reach a grade of infusion. */
  getSkgTreaZhuLingCost: (grade: number): number => 2 + Math.floor(grade / GRADES_PER_STEP),
  /** The hongmeng body. */
  getColleciontSSUpAttr: timesGrade,
  /** The items that a grade takes: the row's `p2` for each of the first ten, twice as many for the next ten, and so on. */
  getColleciontSSUpCost: (grade: number, row: UpgradeTemp): number =>
    Number(row.p2 ?? 1) * Math.ceil(grade / GRADES_PER_STEP),
  /** The items of a talent skill's next grade. */
  getSkgPatchNum: (first: number, more: number, grade: number): number => first + more * grade,
};
