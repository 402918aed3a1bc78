import { push, request } from "@/core/net/messages";

export const WELFARE_SWITCH = 237;
export const WelfareTab = { Sign: 0, Codes: 1 } as const;
export const SIGN_JUMP = 714;

/** The argument of a sign-in that signs today. A staged reward is claimed by its number, from 1. */
export const SIGN_TODAY = 0;

export interface SignInfo {
  /** Days signed in this cycle, whether today is among them, the cycle, and days signed in all. */
  sc?: number;
  sd?: number;
  sr?: number;
  sac?: number;
  /** Bit i is set once the reward of stage i is claimed. */
  ss?: number;
}

export const RewardHallPush = { sign: push<SignInfo>(27) };

export const RewardHallRequest = {
  sign: request<[what: number]>(35),
  loginReward: request<[null, day: number]>(46),
  onlineAward: request<[null, index: number]>(49),
  weeklyCard: request<[null, null]>(555),
};
