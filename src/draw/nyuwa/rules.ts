import { ActivityType } from "@/activity/model/ActivityType";
import { RankType } from "@/social/ranks/RankType";

export const NYUWA_LUCK = 4;

export const NYUWA_SWITCH = 33171;
export const NYUWA_JUMP = 33171;

/** Each draw scores in the list of its activity. */
export const NYUWA_LISTS: Readonly<Record<number, RankType>> = {
  [ActivityType.Nyuwa]: RankType.NYUWA_DRAW,
  [ActivityType.NyuwaCross]: RankType.NVWARANK_CROSS,
};

/** After so many draws of a round its prizes become finer. */
const STEP_DRAWS = 30;
export const NYUWA_STEPS = 3;

/** From 1. */
export const nyuwaStep = (draws: number): number => Math.min(NYUWA_STEPS, 1 + Math.floor(draws / STEP_DRAWS));

/** The configuration value with the odds of a step. */
export const nyuwaOdds = (step: number): string => `nyuwa_draw_preview${step}`;
export const miniClientOdds = (step: number): string => `wx_nyuwa_draw_preview${step}`;
