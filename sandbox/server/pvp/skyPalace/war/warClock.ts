import { DAY, HOUR, MINUTE, startOfDay, weekdayOf } from "@sandbox/server/runtime";
import { WarState } from "@/pvp/skyPalace/war/protocol";

/** Counted from Monday, which is 0. The other days belong to the scuffle of the guilds. */
const WAR_DAYS = [1, 2, 3, 5, 6];
/** When sign-up closes, and when the war begins and ends. */
const CLOSES = 20 * HOUR - 15 * MINUTE;
const BEGINS = 20 * HOUR;
const ENDS = BEGINS + 30 * MINUTE;

export interface Phase {
  /** A `WarState`. */
  state: number;
  endsAt: number;
}

/** Where the schedule stands. A war may be decided before its time is up. */
export function phaseAt(now: number, isDecided = false): Phase {
  const morning = startOfDay(now);
  const time = now - morning;
  if (WAR_DAYS.includes(weekdayOf(now))) {
    if (time < CLOSES) return { state: WarState.SignUp, endsAt: morning + CLOSES };
    if (time < BEGINS) return { state: WarState.Closed, endsAt: morning + BEGINS };
    if (time < ENDS && !isDecided) return { state: WarState.Open, endsAt: morning + ENDS };
  }
  let next = morning + DAY;
  while (!WAR_DAYS.includes(weekdayOf(next))) next += DAY;
  return { state: WarState.Over, endsAt: next };
}

/** How much of the week's wars is over, from 0 to 1. Midnight itself still belongs to the day that ends. */
export function shareOfWars(now: number): number {
  const moment = now - 1;
  const today = weekdayOf(moment) + (moment >= startOfDay(moment) + ENDS ? 1 : 0);
  return WAR_DAYS.filter((day) => day < today).length / WAR_DAYS.length;
}
