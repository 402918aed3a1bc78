import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { sumOf } from "@/core/utils/lists";
import { type CampTemp, campsOfType } from "@/pve/campaign/camps";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { TRIAL_CAMP, type TrialBoss, type TrialInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The scores that the trial's stages take, ascending. */
    CP_TRIAL_STAGE_SCORE: number[];
  }
}
ConfigManager.instance.define("CP_TRIAL_STAGE_SCORE", asNumbers);

const SCORE_PER_FLOOR = 100;
const STAGE_PREVIEWS = 348;

/** The best reward of all, which the stages are announced with. */
export const BIG_REWARD = "345_1";

export const TRIAL_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 30], preview: 349 };

export const trialCamps = (): CampTemp[] => campsOfType(TRIAL_CAMP);

/** What each of the two gets for any fight, and for a fallen boss besides. */
export const fightKey = ({ pre }: CampTemp): string => `${pre}_1`;
export const fallKey = ({ pre }: CampTemp): string => `${pre}_2`;

/** The floors that have fallen this week, and what has been done to the next ones. */
export const scoreOf = (bosses: readonly Omit<TrialBoss, "dmg">[]): number =>
  sumOf(
    bosses,
    ({ floor, hp, mhp }) => SCORE_PER_FLOOR * (floor - 1) + Math.floor((SCORE_PER_FLOOR * (mhp - hp)) / mhp),
  );

export const stageScores = (): readonly number[] => ConfigManager.instance.getDataByName("CP_TRIAL_STAGE_SCORE") ?? [];

/** The preview key of a stage's rewards. Stages count from 0. */
export const stageKey = (stage: number): string => `${STAGE_PREVIEWS}_${stage + 1}`;

export const isStageWaiting = ({ score, mcsr }: Pick<TrialInfo, "score" | "mcsr">): boolean =>
  stageScores().some((needed, stage) => score >= needed && !isStepClaimed(mcsr, stage));
