import { DAY, SECOND, startOfDay, weekOf } from "@sandbox/server/runtime";
import { HOUR_SECONDS } from "@/core/time/units";
import { LAST_ROUND, roundSecond } from "@/pvp/crossArena/rules";

/** The bracket is told at ten on Sunday, so that there is time to place supports. */
const BRACKET_SECOND = 10 * HOUR_SECONDS;
/** How long the fights of a round may last. */
const ROUND_MINUTES = 6;

/** Whether the ladder is closed, and the day belongs to the finals. */
export const isFinalsDay = (now: number): boolean => weekOf(now) !== weekOf(now + DAY);

export const isBracketTold = (now: number): boolean => now >= startOfDay(now) + BRACKET_SECOND * SECOND;

/** When the fights of a round begin on the day of a moment. */
export const roundStart = (now: number, round: number): number =>
  startOfDay(now) + (roundSecond(Math.min(round, LAST_ROUND - 1)) ?? 0) * SECOND;

export const roundEnd = (now: number, round: number): number => roundStart(now, round) + ROUND_MINUTES * 60 * SECOND;
