import { DAY, startOfDay, type World, weekdayOf, weekOf } from "@sandbox/server/runtime";
import type { Resident } from "../social/people/Resident";

const WEEK = 7 * DAY;

/** When the present week ends. */
export const endOfWeek = (now: number): number => startOfWeek(now) + WEEK;

export const startOfWeek = (now: number): number => startOfDay(now) - weekdayOf(now) * DAY;

/** How much of its week a moment has seen, from 0 to 1. A week that has just ended counts as over, not as new. */
export const shareOfWeek = ({ now }: Pick<World, "now">): number => 1 - (endOfWeek(now - 1) - now) / WEEK;

/** `Resident.zeal` of this week: how much of the most he does, or how likely he takes part when he can. */
export const weeklyZeal = (resident: Resident, deed: string, rarity?: number): number =>
  resident.zeal(`${deed}${weekOf(resident.world.now - 1)}`, rarity);

/**
 * What a resident has gathered so far, who would come to `most` at his keenest. Each week others are keen.
 * @param closedDays The days at the end of the week in which nobody gathers any more.
 */
export function weeklyScore(resident: Resident, deed: string, most: number, closedDays = 0): number {
  const share = Math.min(shareOfWeek(resident.world), 1 - (closedDays * DAY) / WEEK);
  return most * weeklyZeal(resident, deed) * share;
}
