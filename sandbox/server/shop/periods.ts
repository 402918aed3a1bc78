import { DAY, dayOf, type Player, SECOND, startOfDay } from "@sandbox/server/runtime";
import { WEEK_DAYS } from "@/core/time/units";
import type { Renewal } from "@/shop/packs/rules";

/** Day 0 was a Thursday. */
const SINCE_MONDAY = 3;
const SINCE_WEDNESDAY = 1;
const SINCE_SATURDAY = 5;

const weekOf = (day: number) => Math.floor(day / WEEK_DAYS);

/** For each day, a number that changes when a new period begins. */
export const PERIODS: Record<Renewal, (day: number) => number> = {
  day: (day) => day,
  halfWeek: (day) => weekOf(day + SINCE_WEDNESDAY) + weekOf(day + SINCE_SATURDAY),
  week: (day) => weekOf(day + SINCE_MONDAY),
  month: (day) => day - new Date(day * DAY).getUTCDate(),
};

/** In server seconds. */
export function startOfNextPeriod({ now }: Player, renewal: Renewal): number {
  const periodOf = PERIODS[renewal];
  const today = dayOf(now);
  const period = periodOf(today);
  let days = 1;
  while (periodOf(today + days) === period) days++;
  return (startOfDay(now) + days * DAY) / SECOND;
}
