/** Rebirth steps above this belong to the second series, which is numbered from 1 again. */
export const FIRST_SERIES_STEPS = 27;

const STEPS_PER_GRADE = 3;

/** The rebirth grade of a step: three steps to a grade in the first series, and one in the second. */
export function getRevolveLifeGrade(step: number): number {
  const inFirstSeries = Math.min(step, FIRST_SERIES_STEPS);
  return Math.ceil(inFirstSeries / STEPS_PER_GRADE) + step - inFirstSeries;
}

/** Which of its grade's steps a step of the first series is, counted from 1. */
export const placeInGrade = (step: number): number => ((step - 1) % STEPS_PER_GRADE) + 1;
