import { TemplateManager } from "@/core/config/TemplateManager";

/** A reward for the damage that a player does to a mode's bosses in a day. */
export interface DamageStep {
  target: number;
  /** The preview key of its goods. */
  goods: string;
}

/** The steps of a configuration value, "target,target,…"; their preview keys are `prefix`, "_" and the step from 1. */
export function damageSteps(configName: string, prefix: string): DamageStep[] {
  const text = TemplateManager.getConfigText(configName);
  if (!text) return [];
  return text.split(",").map((target, index) => ({ target: Number(target), goods: `${prefix}_${index + 1}` }));
}

/** Whether the reward of a step (from 0) has been taken. */
export const isStepClaimed = (claimed: number, step: number): boolean => (claimed & (1 << step)) !== 0;

/** The first of so many steps (from 0) whose reward is still to be taken; the last one once all are. */
export function currentStep(claimed: number, steps: number): number {
  let step = 0;
  while (step < steps - 1 && isStepClaimed(claimed, step)) step++;
  return step;
}

export function hasClaimableStep(steps: readonly DamageStep[], damage: number, claimed: number): boolean {
  return steps.some(({ target }, step) => damage >= target && !isStepClaimed(claimed, step));
}
