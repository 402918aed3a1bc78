import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { RaceKind, type RaceTypes } from "./raceTypes";

export interface RankRace {
  /** What is raced in now, in the race's own numbers; nothing while the race does not run. */
  current(): readonly number[] | undefined;
  open(): void;
}

/** A feature that runs a race registers it here, and every growth screen that it concerns is marked. */
export const rankRaces = new Registry<RaceKind, RankRace>("rank races");
rankRaces.expect(Object.values(RaceKind));

/** After which another race may be marked, or the first one be open to the player. */
export const RACE_EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, ...GATE_EVENTS] as const;

/** The running race, if the track counts in it. */
export function raceOf(types: RaceTypes): { kind: RaceKind; race: RankRace } | undefined {
  for (const kind of Object.values(RaceKind)) {
    const race = rankRaces.find(kind);
    const current = race?.current();
    if (race && current) return types[kind]?.some((type) => current.includes(type)) ? { kind, race } : undefined;
  }
  return undefined;
}
