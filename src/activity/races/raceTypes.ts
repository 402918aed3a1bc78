/** The races in growth, in the order of precedence: only the first that runs is marked. */
export const RaceKind = { Combined: 1, Soaring: 2, GameOpen: 3 } as const;
export type RaceKind = (typeof RaceKind)[keyof typeof RaceKind];

/** What a growth track counts as in each race. */
export type RaceTypes = Partial<Record<RaceKind, readonly number[]>>;

/** For what leads to several tracks. */
export function mergeRaces(tracks: readonly (RaceTypes | undefined)[]): RaceTypes {
  const ofKind = (kind: RaceKind) => tracks.flatMap((types) => types?.[kind] ?? []);
  return Object.fromEntries(Object.values(RaceKind).map((kind) => [kind, ofKind(kind)]));
}
