import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import { ComConst } from "@/core/utils/ComConst";

/** The races in growth, in the order of precedence: only the first that runs is marked. */
export const RaceKind = { Combined: 1, Soaring: 2, GameOpen: 3 } as const;
export type RaceKind = (typeof RaceKind)[keyof typeof RaceKind];

export interface RankRace {
  /** What is raced in now, in the race's own numbers; nothing while the race does not run. */
  current(): readonly number[] | undefined;
  open(): void;
}

/** A feature that runs a race registers it here, and every growth screen that it concerns is marked. */
export const rankRaces = new Registry<RaceKind, RankRace>("rank races");
rankRaces.expect(Object.values(RaceKind));

/** What a growth track counts as in each race. */
export type RaceTypes = Partial<Record<RaceKind, readonly number[]>>;

/** The running race, if the track counts in it. */
export function raceOf(types: RaceTypes): { kind: RaceKind; race: RankRace } | undefined {
  for (const kind of Object.values(RaceKind)) {
    const race = rankRaces.find(kind);
    const current = race?.current();
    if (race && current) return types[kind]?.some((type) => current.includes(type)) ? { kind, race } : undefined;
  }
  return undefined;
}

/** The growth types that the combined activity's tasks count. */
export function combinedRaceTypes(): number[] | undefined {
  return App.funny.getCombFunnyTaskVo()?.p4.split(ComConst.SPL1).map(Number);
}
