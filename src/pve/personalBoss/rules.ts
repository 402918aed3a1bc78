import type { CampTemp } from "../campaign/camps";
import type { Counters } from "../campaign/protocol";

/** In the state of the bosses, today's victories stand by map id, and a 1 under this key once a boss has been beaten. */
export const beatenKey = (mapId: number): string => `beaten_${mapId}`;

export const hasBeaten = (bosses: Counters, { mapid }: CampTemp): boolean => Boolean(bosses[beatenKey(mapid)]);

/** @param victories How often a boss pays a day. */
export function victoriesLeft(bosses: Counters, { mapid }: CampTemp, victories: number): number {
  return Math.max(0, victories - (bosses[mapid] ?? 0));
}
