/*
 * Defines what client and server exchange about the reward track: one push with the rewards by
 * page, and one request to claim a reward.
 */
import { push, request } from "@/core/net/messages";

export const CHENG_FO_SWITCH = 30710;

/**
 * Value and type share the name, so `RewardStatus` also serves as the union of 0, 1 and 2.
 */
export const RewardStatus = { Unreached: 0, Claimable: 1, Claimed: 2 } as const;
export type RewardStatus = (typeof RewardStatus)[keyof typeof RewardStatus];

/**
 * `tid` and `count` make up the goods; `target` is the number in the goal's text.
 */
export interface ChengFoReward {
  tid: number;
  count: number;
  target: number;
  status: RewardStatus;
}

/** The rewards by page, from 1. */
export type ChengFoData = Record<number, ChengFoReward[]>;

export const ChengFoPush = { track: push<ChengFoData>(1004) };
export const ChengFoRequest = { reward: request<[null, page: number, index: number]>(935) };
