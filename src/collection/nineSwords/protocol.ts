import { push, request } from "@/core/net/messages";
import type { RankRewards } from "@/social/ranks/rankSteps";

/** The master type of the swords in the upgrade table. */
export const NINE_SWORDS = 392;
export const NINE_SWORD_SWITCH = 518;
export const NINE_SWORD_JUMP = 31502;
export const SWORD_RANK_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 484 };

/**
 * Everything known of the swords: "star_" and "acstar_" with a son type for its grade and power, "ill" for the sword
 * that shows as the player's look, "cap" for the power of all, and "endTime" for the moment at which their ranking
 * closes, in milliseconds. A push carries the keys that have changed.
 */
export type NineSwordRecord = Record<string, number>;

export const NineSwordPush = { swords: push<NineSwordRecord>(1259) };

export const NineSwordOp = { Raise: 1, Wear: 2 } as const;

export const NineSwordRequest = {
  raise: request<[op: typeof NineSwordOp.Raise, sword: number]>(1123),
  wear: request<[op: typeof NineSwordOp.Wear, sword: number]>(1123),
};
