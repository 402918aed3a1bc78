import { serverClock } from "../time/ServerClock";
import { DAY_SECONDS, HOUR_SECONDS, MINUTE_SECONDS, WEEK_DAYS } from "../time/units";
import { dateTexts } from "./dateTexts";
import { durationTexts } from "./durationTexts";

const WEDNESDAY = 3;
const SATURDAY = 6;
const NEW_PLAYER_DAYS = 7;
const NEW_SERVER_DAYS = 7;

function midnightsBetween(fromSecond: number, toSecond: number): number {
  return serverClock.periodOf(toSecond, DAY_SECONDS) - serverClock.periodOf(fromSecond, DAY_SECONDS);
}

/** Seconds from now to the end of the day that lies this many days ahead. */
function untilEndOfDay(daysAhead: number): number {
  return (daysAhead + 1) * DAY_SECONDS - serverClock.todaySecond;
}

/** Date texts, duration texts and the server's calendar. Times are seconds unless said otherwise. */
export const DateUtil = {
  ...dateTexts,
  ...durationTexts,

  day_sec: DAY_SECONDS,

  getCurrdayZeroSec: (): number => serverClock.midnightTime,
  getCurrDayZeroBySec: (second: number): number => serverClock.midnightOf(second),
  /** Seconds since midnight. */
  getTotalSec: (): number => serverClock.todaySecond,
  /** Monday is 1 and Sunday 7. */
  getWeedDay: (): number => serverClock.date.getDay() || WEEK_DAYS,
  /** Whether today has reached this hour. */
  isOverDay: (hour: number): boolean => serverClock.todaySecond >= hour * HOUR_SECONDS,

  getEndDaySec: (): number => untilEndOfDay(0),
  getEndWeekSec: (): number => untilEndOfDay(WEEK_DAYS - DateUtil.getWeedDay()),

  getEndMounthSec(): number {
    const today = serverClock.date;
    const lastDay = new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate();
    return untilEndOfDay(lastDay - today.getDate());
  },

  /** Seconds until the next Wednesday or Saturday begins. */
  getDistance3Or6Sec(): number {
    const today = DateUtil.getWeedDay();
    const next = [WEDNESDAY, SATURDAY].find((day) => day > today) ?? WEDNESDAY + WEEK_DAYS;
    return untilEndOfDay(next - today - 1);
  },

  /** The number of the day of a time in milliseconds (by default now), the server's opening day being 1. */
  openServerDay(time = serverClock.serverTime): number {
    return midnightsBetween(serverClock.openTime / 1000, time / 1000) + 1;
  },

  /** The midnight that began the opening day, in milliseconds. */
  getOpenServerZeroClock: (): number => serverClock.midnightOf(serverClock.openTime / 1000) * 1000,

  /** Today's number, the day on which the role was created being 1. */
  getCreateDay: (): number => DateUtil.getDayNumber3(serverClock.createTime / 1000) + 1,

  /** The midnight, in server seconds, that ends so many days after the role was created, that day being the first. */
  getCreateDayEnd: (days: number): number => serverClock.midnightOf(serverClock.createTime / 1000) + days * DAY_SECONDS,

  /** Today's number within the first week of a role that was made on a new server; 0 after it, and for all later roles. */
  getDayNumber2(): number {
    const day = DateUtil.getCreateDay();
    const isPioneer = DateUtil.openServerDay(serverClock.createTime) <= NEW_SERVER_DAYS;
    return isPioneer && day <= NEW_PLAYER_DAYS ? day : 0;
  },

  /** How many times the day has turned since then. */
  getDayNumber3: (second: number): number => midnightsBetween(second, serverClock.serverSecond),

  /** The second of the day of "20:30" or "20:30:15". */
  getSecByTimeTxt(time: string): number {
    const [hours = 0, minutes = 0, seconds = 0] = time.split(":").map(Number);
    return hours * HOUR_SECONDS + minutes * MINUTE_SECONDS + seconds;
  },
};
