export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The server's time zone, whatever the machine's is. */
export const UTC_OFFSET = 8 * HOUR;

/** The number of the server day that a time falls in. */
export function dayOf(time: number): number {
  return Math.floor((time + UTC_OFFSET) / DAY);
}

export function startOfDay(time: number): number {
  return dayOf(time) * DAY - UTC_OFFSET;
}

export const secondOfDay = (time: number): number => Math.floor((time - startOfDay(time)) / SECOND);

/** Day 0 was a Thursday. */
const DAYS_SINCE_MONDAY = 3;

/** The number of the week, which begins on Monday. */
export const weekOf = (time: number): number => Math.floor((dayOf(time) + DAYS_SINCE_MONDAY) / 7);

/** From 0 on Monday to 6 on Sunday. */
export const weekdayOf = (time: number): number => (dayOf(time) + DAYS_SINCE_MONDAY) % 7;
