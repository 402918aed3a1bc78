/** Rebirth steps above this belong to the second series, which is numbered from 1 again. */
export const FIRST_SERIES_STEPS = 27;

const STEPS_PER_GRADE = 3;

export interface RebirthParts {
  /** The grade in the first series, and the step within it. */
  turns: number;
  step: number;
  /** The grade in the second series, of one step each. */
  peak: number;
}

export function splitRebirth(steps: number): RebirthParts {
  const inFirstSeries = Math.min(steps, FIRST_SERIES_STEPS);
  const turns = Math.ceil(inFirstSeries / STEPS_PER_GRADE);
  return { turns, step: inFirstSeries - Math.max(0, turns - 1) * STEPS_PER_GRADE, peak: steps - inFirstSeries };
}

export function getRevolveLifeGrade(steps: number): number {
  const { turns, peak } = splitRebirth(steps);
  return turns + peak;
}
