import { DAY, startOfDay, type World, weekOf } from "@sandbox/server/runtime";

const WEEK = 7 * DAY;

/** When the present week ends. */
export function endOfWeek(now: number): number {
  let end = startOfDay(now) + DAY;
  while (weekOf(end) === weekOf(now)) end += DAY;
  return end;
}

export const startOfWeek = (now: number): number => endOfWeek(now) - WEEK;

/** How much of its week a moment has seen, from 0 to 1. A week that has just ended counts as over, not as new. */
export const shareOfWeek = ({ now }: Pick<World, "now">): number => 1 - (endOfWeek(now - 1) - now) / WEEK;
