import { push, request } from "@/core/net/messages";

/** One opening of a timed activity, in server seconds. */
export interface TimedActivity {
  id: number;
  start: number;
  end: number;
}

export interface DailyRecharge {
  /** The yuan paid today; bit i of the mask is set once the award of tier i is claimed. */
  yuan: number;
  claimed: number;
  /** By an amount that was asked about, the days on which the player paid at least that. */
  [days: `days_${number}`]: number;
}

export const DailyAwardOp = { Claim: 1, DayCount: 2 } as const;

export const TimedActivityPush = {
  dailyRecharge: push<Partial<DailyRecharge>>(87),
  list: push<{ time: TimedActivity[] }>(110),
  opened: push<{ type: number }>(809),
};

export const TimedActivityRequest = {
  dailyAward: request<[op: number, value?: number]>(83),
  takeGift: request<[null, null, null, code: string]>(87),
};
