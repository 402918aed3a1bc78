import { push, request } from "@/core/net/messages";

/** One opening of a timed activity, in server seconds. */
export interface TimedActivity {
  id: number;
  start: number;
  end: number;
}

export const DailyAwardOp = { Claim: 1, DayCount: 2 } as const;

export const TimedActivityPush = {
  dailyRecharge: push<Record<string, number>>(87),
  list: push<{ time: TimedActivity[] }>(110),
  opened: push<{ type: number }>(809),
};

export const TimedActivityRequest = {
  dailyAward: request<[op: number, value?: number]>(83),
  takeGift: request<[null, null, null, code: string]>(87),
};
