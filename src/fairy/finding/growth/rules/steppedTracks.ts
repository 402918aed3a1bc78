import { GRADES_PER_STEP, starWithinStep } from "@/advance/shared/rules/curves";
import { costOf, numberGroupsOf, numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { FairyTrack } from "../../protocol";
import { BIG_COSM } from "../protocol";
import { growthCosts } from "./costs";

/** Something that grows by grades in blocks of ten, each of which a step opens: the god wares and the microcosms. */
export interface SteppedTrack {
  /** The master types of its rows. */
  grades: number;
  steps: number;
  gradeCost(base: number, step: number): number;
  stepCost(base: number, step: number): number;
}

export interface Growth {
  grade: number;
  step: number;
}

export const godWares: SteppedTrack = {
  grades: FairyTrack.GodWares,
  steps: FairyTrack.GodWareSteps,
  gradeCost: growthCosts.getGodWareGradeCost,
  stepCost: growthCosts.getGodWareStepCost,
};

export const microCosms: SteppedTrack = {
  grades: FairyTrack.MicroCosms,
  steps: FairyTrack.MicroCosmSteps,
  gradeCost: growthCosts.getMicroCosmGradeCost,
  stepCost: growthCosts.getMicroCosmStepCost,
};

/** The first step is the activation. */
export const isStepDue = ({ grade, step }: Growth): boolean => grade === GRADES_PER_STEP * step;

/** Of the ten lamps of a step. */
export const litLamps = ({ grade, step }: Growth): number =>
  grade === GRADES_PER_STEP * (step - 1) ? 0 : starWithinStep(grade);

/** What the grade or the step that is due costs; nothing at the top. */
export function riseCost(track: SteppedTrack, sonType: number, growth: Growth): GoodsAmount | undefined {
  const [grades, steps] = [rowOf(track.grades, sonType), rowOf(track.steps, sonType)];
  if (!grades || !steps || growth.grade >= grades.maxgrade) return undefined;
  const isStep = isStepDue(growth);
  const [tid = 0, base = 1] = numberGroupsOf((isStep ? steps : grades).cost)[0] ?? [];
  const [, activation] = numbersOf(steps.cost2);
  if (isStep && growth.step === 0 && activation) return { tid, count: activation };
  return { tid, count: (isStep ? track.stepCost : track.gradeCost)(base, growth.step) };
}

/** The small microcosms that the big one's next step needs at that step. */
export const COSMS_IN_RING = 6;

export function bigCosmCost(step: number): GoodsAmount | undefined {
  const row = rowOf(FairyTrack.BigMicroCosm, BIG_COSM);
  if (!row || step >= row.maxgrade) return undefined;
  const { tid, count } = costOf(row);
  return { tid, count: growthCosts.getMicroCosmCost(count, step) };
}
