import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { sequence } from "@/core/utils/lists";
import { StringUtil } from "@/core/utils/StringUtil";
import { clamp } from "@/engine/math";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import type { PoolRecord } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The levels of the jade pool at which each stage is reached. */
    YAO_CHI_PROGRESS: number[];
    /** What a player must have poured for each step. */
    YAO_CHI_RANK_STEP: number[];
  }
}
ConfigManager.instance.define("YAO_CHI_PROGRESS", asNumbers);
ConfigManager.instance.define("YAO_CHI_RANK_STEP", asNumbers);

export const POOL_SWITCH = 340;
export const POOL_JUMP = 32660;
/** The banner above the steps of the score. */
export const STEP_BANNER = 47;
export const WATER = 310_412_001;
/** By how much one item raises the pool and the score of whoever pours it. */
export const WATER_POINTS = 10;

const ends = [1, 2, 3, 10, 20];
export const POOL_PEOPLE_REWARDS: RankRewards = { ends, preview: "394_1" };
export const POOL_GUILD_REWARDS: RankRewards = { ends: ends.slice(0, 4), preview: "394_2" };

export const poolStages = (): readonly number[] => ConfigManager.instance.getDataByName("YAO_CHI_PROGRESS") ?? [];
export const scoreSteps = (): readonly number[] => ConfigManager.instance.getDataByName("YAO_CHI_RANK_STEP") ?? [];

/** The preview ids of what a stage and a step give. */
export const stageRewards = (stage: number): string => `391_${stage}`;
export const stepRewards = (step: number): string => `395_${step}`;

/** The first stage only marks the beginning. */
const FIRST_PAID_STAGE = 2;
export const paidStages = (): number[] => sequence(poolStages().length - 1, FIRST_PAID_STAGE);

const stateOf = (value: number, need: number | undefined, taken: number, number: number): ClaimState =>
  claimStateOf(need !== undefined && value >= need, StringUtil.getValByBinaryAndIndex(taken, number));

export const stageState = ({ water, wsb }: PoolRecord, stage: number): ClaimState =>
  stateOf(water, poolStages()[stage - 1], wsb, stage);
export const stepState = ({ score, ssb }: PoolRecord, step: number): ClaimState =>
  stateOf(score, scoreSteps()[step - 1], ssb, step);

export const dueStages = (pool: PoolRecord): number[] =>
  paidStages().filter((stage) => stageState(pool, stage) === ClaimState.Claimable);
export const dueSteps = (pool: PoolRecord): number[] =>
  sequence(scoreSteps().length, 1).filter((step) => stepState(pool, step) === ClaimState.Claimable);

/** Above its last line the gauge rises by the height of a stage for so much water. */
const WATER_ABOVE = 200;

/** How much of the gauge is filled, from 0 to 1. The lines of the stages divide it evenly. */
export function poolGauge(water: number, stages = poolStages()): number {
  const reached = stages.filter((need) => water >= need).length;
  const above = reached === stages.length ? (water - (stages.at(-1) ?? 0)) / WATER_ABOVE : 0;
  return clamp((reached + above) / (stages.length + 1), 0, 1);
}
