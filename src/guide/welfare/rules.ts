/*
 * Judges the staged sign-in rewards from two numbers: the days signed in the cycle and a bit mask
 * of the stages claimed. Stages count from 0 here, in the order of the configured list.
 */
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The days signed within a cycle that each staged reward takes. */
    DAYSIGN_STAGE_AWARD: number[];
  }
}
ConfigManager.instance.define("DAYSIGN_STAGE_AWARD", asNumbers);

export const CYCLE_DAYS = 20;
/** The stage whose reward is the cycle's great prize. */
export const LAST_STAGE = 3;

export const StageStatus = { Unreached: 0, Claimable: 1, Claimed: 2 } as const;
export type StageStatus = (typeof StageStatus)[keyof typeof StageStatus];

/** Keys of the preview table. */
export const dayPreviewKey = (day: number): string => `sign_${day}`;
/**
 * The key counts stages from 1, so round 2 with stage 0 gives "10_2_1".
 */
export const stagePreviewKey = (round: number, stage: number): string => `10_${round}_${stage + 1}`;

export const stageDays = (): number[] => ConfigManager.instance.getDataByName(ConfigConst.DAYSIGN_STAGE_AWARD) ?? [];

export const stageBit = (stage: number): number => 1 << stage;

export function stageStatus(stage: number, signCount: number, claimedMask: number): StageStatus {
  const days = stageDays()[stage];
  // A stage beyond the configured list counts as unreached, and the mask is not consulted until
  // the days suffice.
  if (days === undefined || signCount < days) return StageStatus.Unreached;
  return claimedMask & stageBit(stage) ? StageStatus.Claimed : StageStatus.Claimable;
}

/**
 * With stages at 5, 10 and 15 days, 12 days signed and mask 1 give [1].
 */
export function claimableStages(signCount: number, claimedMask: number): number[] {
  return [...stageDays().keys()].filter(
    (stage) => stageStatus(stage, signCount, claimedMask) === StageStatus.Claimable,
  );
}
