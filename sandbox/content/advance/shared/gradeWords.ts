import { starWithinStep, stepOf } from "@/advance/shared/rules/curves";
import type { UpgradeTemp } from "@/core/config/rows";

/** As long as the tracks of most systems are. */
export const TRACK: UpgradeTemp = { tid: 0, masType: 0, sonType: 0, maxgrade: 100 };
const STEP_NUMERALS = "一二三四五六七八九十";

/** A grade as the page of its track shows it. */
export const gradeWords = (grade: number): string =>
  `${STEP_NUMERALS.charAt(stepOf(TRACK, grade) - 1)}阶${starWithinStep(grade)}星`;
