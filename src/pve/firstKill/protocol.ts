import { push, request } from "@/core/net/messages";

/** The states of a boss's three rewards by their number, from 1, and the name of who felled it first. */
export interface FirstKillRecord {
  1?: number;
  2?: number;
  3?: number;
  n_1?: string;
}

export const FirstKillState = { Open: 0, Claimable: 1, Taken: 2 } as const;

/** For the first kill by anybody, the player's own first, and the first in which the player came out on top. */
export const FirstKillReward = { Anybody: 1, Own: 2, Best: 3 } as const;
export type FirstKillReward = (typeof FirstKillReward)[keyof typeof FirstKillReward];
export const FIRST_KILL_REWARDS = Object.values(FirstKillReward);

/** The turns of field bosses that have first-kill rewards. */
export const FIRST_KILL_TURNS = { first: 2, last: 10 } as const;
export const FIRST_KILL_SWITCH = 32240;

export const firstKillGoods = (turn: number, reward: FirstKillReward): string => `first_kill_${turn}_${reward}`;

export const FirstKillPush = {
  /** By map id. */
  rewards: push<Record<string, FirstKillRecord>>(974),
  /** Who has just felled a boss before anybody else, by its map id. */
  news: push<Record<string, string>>(975),
};

export const FirstKillRequest = { claim: request<[null, mapId: number, reward: number]>(918) };
