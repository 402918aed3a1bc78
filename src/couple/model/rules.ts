import { HOUR_SECONDS, MS_PER_SECOND } from "@/core/time/units";

export const COUPLE_SWITCH = 176;

/** What couples earn and spend. */
export const COUPLE_COIN = 113401001;

/** A marriage lasts at least this long, in milliseconds. */
const LEAST_MARRIAGE = 2 * HOUR_SECONDS * MS_PER_SECOND;

export const canDivorce = (marriedAt: number, now: number): boolean => now - marriedAt >= LEAST_MARRIAGE;
