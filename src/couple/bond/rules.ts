import { scaleAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What each grade of double cultivation gives. */
    CP_REPAIR_ATTRS: AttributeTemp;
  }
}

/** The days that two have to practise together for each grade, on top of those for the grade before. */
const DAYS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

interface Progress {
  grade: number;
  /** The days since this grade was reached, and those that the next one takes; 0 at the top. */
  done: number;
  need: number;
}

/** How far a couple has come in its double cultivation after so many days together. */
export function repairProgress(days: number): Progress {
  let done = days;
  for (const [grade, need] of DAYS.entries()) {
    if (done < need) return { grade, done, need };
    done -= need;
  }
  return { grade: DAYS.length, done: 0, need: 0 };
}

/** What it gives to each of the two. */
export const repairAttrs = (grade: number): AttributeTemp => scaleAttrs(StaticData.CP_REPAIR_ATTRS, grade);
