import { TemplateManager } from "@/core/config/TemplateManager";

export const GOD_TRIAL_SWITCH = 32991;
export const GOD_TRIAL_PACKS = 90;

/** How many days a newcomer has for it, the first one included. */
export const trialDays = (): number => Number(TemplateManager.getConfigValue("GOD_TRIAL_TIME") ?? 0);

/** The lines of packs: two are earned by drawing companions, and the third is for sale. */
export const TrialLine = { Draws: 1, Sale: 2, Power: 3 } as const;
export const EARNED_LINES = [TrialLine.Draws, TrialLine.Power];

/** The group of companions that the trial recommends. It is one of two. */
export const RECOMMENDED_GROUP = 3;
