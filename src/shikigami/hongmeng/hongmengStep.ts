import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";

/** How far a grade has come within its step: 10 at its end, and 0 before the first grade. */
export const gradeInStep = (grade: number): number => (grade === 0 ? 0 : ((grade - 1) % GRADES_PER_STEP) + 1);
