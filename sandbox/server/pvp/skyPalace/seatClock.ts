import { DAY, dayOf, HOUR, startOfDay, weekOf } from "@sandbox/server/runtime";
import { SeatPhase } from "@/pvp/skyPalace/seats/protocol";
import { CONTESTED_SEATS, type ContestedSeat } from "@/pvp/skyPalace/seats/rules";

/** A contested seat has a day of gathering, the day of its contest, and a day of peace. */
const CYCLE = 3;
const CONTEST_DAY = 1;
/** A contest lasts from here until midnight. */
const BEGINS = HOUR;

/** Each day belongs to the contest of another seat. */
const dayOfCycle = (seat: ContestedSeat, now: number): number => (dayOf(now) + CONTESTED_SEATS.indexOf(seat)) % CYCLE;

const isContestAt = (seat: ContestedSeat, now: number): boolean =>
  dayOfCycle(seat, now) === CONTEST_DAY && now >= startOfDay(now) + BEGINS;

export function phaseOf(seat: ContestedSeat, now: number): number {
  if (isContestAt(seat, now)) return SeatPhase.Contest;
  return dayOfCycle(seat, now) <= CONTEST_DAY ? SeatPhase.Ready : SeatPhase.Held;
}

/** When the present contest has begun, or else when the next one will. */
export function contestStart(seat: ContestedSeat, now: number): number {
  const daysAhead = (CONTEST_DAY - dayOfCycle(seat, now) + CYCLE) % CYCLE;
  return startOfDay(now) + daysAhead * DAY + BEGINS;
}

/** Asked at midnight. */
export const hasContestEnded = (seat: ContestedSeat, now: number): boolean => isContestAt(seat, now - 1);

/** How much of a contest is over. Midnight itself still belongs to the day that ends. */
export function contestShare(seat: ContestedSeat, now: number): number {
  const moment = now - 1;
  return isContestAt(seat, moment) ? (now - startOfDay(moment) - BEGINS) / (DAY - BEGINS) : 0;
}

/**
 * On Sundays nobody may challenge the emperor, the seats of the guilds await the week's winners, and everybody is given
 * something.
 */
export const isDayOfRest = (now: number): boolean => weekOf(now) !== weekOf(now + DAY);
