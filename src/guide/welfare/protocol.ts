import { push, request } from "@/core/net/messages";

export const WELFARE_SWITCH = 237;
export const WelfareTab = { Sign: 0, Logins: 1, OnlineTime: 2, WeeklyCard: 3, Codes: 4, DailyRecharge: 5 } as const;
export const SIGN_JUMP = 714;
export const ONLINE_JUMP = 715;
/** The gift pack whose purchase starts a weekly card. */
export const WEEKLY_CARD = { mastype: 30709, tid: 3_070_901 } as const;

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

export interface HallInfo {
  /** The days on which the player has come; bit i of the mask is set once the reward of day i + 1 is claimed. */
  logindays: number;
  loginaward: number;
  /** The seconds played today, and likewise the mask of their rewards. */
  onlinetime: number;
  onlineaward: number;
  /** Whether a weekly card runs, how many of its days are claimed, and whether today is among them. */
  isWeeklyCard: boolean;
  weekDay: number;
  receive: boolean;
}

export const RewardHallPush = { sign: push<SignInfo>(27), hall: push<HallInfo>(30709) };

export const RewardHallRequest = {
  sign: request<[what: number]>(35),
  loginReward: request<[null, day: number]>(46),
  onlineAward: request<[null, index: number]>(49),
  weeklyCard: request<[null, null]>(555),
};
