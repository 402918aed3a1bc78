/** What the band's events tell of; the text is "btrc_" and the number. */
export const BandNews = {
  /** With the one it happened to, and who did it. */
  Removed: 1,
  HandedOver: 2,
  /** With the new name alone. */
  Renamed: 3,
  /** With who did it, and the grade reached. */
  BeastRaised: 4,
  Founded: 5,
  Joined: 6,
  Left: 7,
  /** With who struck the last blow, and the boss. */
  BossFallen: 8,
} as const;

const NAME_AND_VALUE: readonly number[] = [
  BandNews.Removed,
  BandNews.HandedOver,
  BandNews.BeastRaised,
  BandNews.BossFallen,
];

/** What the text of such an event takes, in order. */
export function newsArguments(type: number, name: string, value: string | number = ""): (string | number)[] {
  if (type === BandNews.Renamed) return [value];
  return NAME_AND_VALUE.includes(type) ? [name, value] : [name];
}

/** What bands do for their records, each counted over the band's whole life. */
export const BandDeed = { SignIns: 1, BeastGrade: 2, Relay: 3, Trial: 4, Expedition: 5, Members: 6 } as const;
