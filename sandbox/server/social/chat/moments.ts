import { Random } from "@/engine/time/random";

interface Moment {
  /** In server milliseconds. */
  rtime: number;
  /** The number of its stretch of time, and the chance that belongs to it. */
  slot: number;
  chance: Random;
}

/**
 * One moment in each stretch of that length, after one time and up to another. They follow from the clock alone, so that
 * nothing of what residents say then need be stored.
 */
export function momentsBetween(after: number, until: number, length: number): Moment[] {
  const moments: Moment[] = [];
  for (let slot = Math.floor(after / length); slot * length <= until; slot++) {
    const chance = new Random(slot);
    const rtime = Math.floor((slot + chance.next()) * length);
    if (rtime > after && rtime <= until) moments.push({ rtime, slot, chance });
  }
  return moments;
}
