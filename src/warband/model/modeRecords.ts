import type { PersonCard } from "@/social/people/PersonCard";

export interface TrialRecords {
  /** The highest difficulty that is open. */
  diff?: number;
  /** The score of the last run, and the best one before it. */
  ds?: number;
  ods?: number;
  /** The best band of each difficulty, and the seconds that it took. */
  rd?: Record<string, { badge: number; name: string; time: number }>;
}

export interface RelayFighter extends Pick<PersonCard, "uid" | "head" | "sex" | "hfrm" | "svip"> {
  /** As on the map: 6 is a robot. */
  type: number;
}

/** Who fights in a relay, in order. */
export interface RelayForm {
  self?: RelayFighter[];
  other?: RelayFighter[];
  /** The names of the two bands, and the power and the god force of all who fight for each. */
  names?: [own: string, other: string];
  powers?: [own: number, other: number];
  godForces?: [own: number, other: number];
}
