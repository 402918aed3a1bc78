import { ConditionType } from "@/core/conditions/ConditionType";
import { FIRST_SERIES_STEPS, ORDINARY_STAGES } from "@/core/player/rebirth";
import { LAST_STAGE } from "@/cultivation/turnup/rules/rebirth";
import type { ConditionRecipe } from "../core/privilegeRows";

/** The steps of an ordinary stage and of a peak stage. */
const STEPS = { ordinary: 3, peak: 5 };

export const FIRST_REBIRTH_CHAPTER = 21;
export const CHAPTERS_PER_GRADE = 2;

export const TOP_REBIRTH = FIRST_SERIES_STEPS + (LAST_STAGE - ORDINARY_STAGES) * STEPS.peak;

/** The stage of a rebirth grade from 1, and the step within it. */
export function placeOf(grade: number): { stage: number; step: number; isLastStep: boolean } {
  const isPeak = grade > FIRST_SERIES_STEPS;
  const [steps, before, passed] = isPeak ? [STEPS.peak, FIRST_SERIES_STEPS, ORDINARY_STAGES] : [STEPS.ordinary, 0, 0];
  const step = ((grade - before - 1) % steps) + 1;
  return { stage: passed + Math.ceil((grade - before) / steps), step, isLastStep: step === steps };
}

export function firstGradeOf(stage: number): number {
  const peaks = Math.max(0, stage - 1 - ORDINARY_STAGES);
  return 1 + (stage - 1 - peaks) * STEPS.ordinary + peaks * STEPS.peak;
}

/** The chapter whose level the way to a grade asks for, as long as there are levels left. */
export const chapterTowards = (grade: number): number => FIRST_REBIRTH_CHAPTER + CHAPTERS_PER_GRADE * (grade - 1);

export const atRebirth = (grade: number): ConditionRecipe => [ConditionType.Rebirth, grade];
