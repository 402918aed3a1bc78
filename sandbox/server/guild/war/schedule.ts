import { DAY, dayOf, HOUR, MINUTE, startOfDay, weekdayOf } from "@sandbox/server/runtime";

/** An event of two guilds, on some evenings of the week. */
export interface EventDays {
  /** Counted from Monday, which is 0. */
  days: readonly number[];
  /** When each stage of the day begins, from midnight. The first stage goes on from the last event. */
  stages: readonly number[];
}

/** Clear of the war for the sky palace and of the scuffle, which begin at eight. */
export const WAR_DAYS: EventDays = { days: [1, 3, 5], stages: [20.75 * HOUR, 21 * HOUR, 21 * HOUR + 30 * MINUTE] };
export const DUEL_DAYS: EventDays = {
  days: [0, 2, 4],
  stages: [20.5 * HOUR, 20.75 * HOUR, 21 * HOUR, 22 * HOUR],
};
/** The hunt for demons is on all afternoon, and over before the palace's war. */
export const DEVIL_DAYS: EventDays = { days: [2, 6], stages: [12 * HOUR, 19.5 * HOUR] };

export interface Stage {
  /** The day of the event, which names it. */
  event: number;
  /** From 1. */
  stage: number;
  endsAt: number;
}

/** Where an event stands: the next one's sign-up begins with the midnight after the last. */
export function stageAt({ days, stages }: EventDays, now: number): Stage {
  let morning = startOfDay(now);
  while (!days.includes(weekdayOf(morning))) morning += DAY;
  const passed = stages.filter((start) => morning + start <= now).length;
  return { event: dayOf(morning), stage: passed + 1, endsAt: morning + (stages[passed] ?? DAY) };
}
