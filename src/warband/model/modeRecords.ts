import type { PersonCard } from "@/social/people/PersonCard";

/** The trial's challenges: those of a day, those bought and those used. */
export interface TrialCounts {
  ic?: number;
  bc?: number;
  uc?: number;
}

export interface TrialRecords {
  /** The highest difficulty that is open. */
  diff?: number;
  /** The score of the last run, and the best one before it. */
  ds?: number;
  ods?: number;
  /** The best band of each difficulty, and the seconds that it took. */
  rd?: Record<string, { badge: number; name: string; time: number }>;
}

/** A run on the layered map, as far as it has changed. */
export interface TrialLevel {
  level?: number;
  /** The evaluation, from which the grade follows. */
  eva?: number;
  score?: number;
  utime?: number;
  etime?: number;
  /** A skill that was bought. */
  skill?: number;
}

export interface RelayFighter extends Pick<PersonCard, "uid" | "head" | "sex" | "hfrm" | "svip"> {
  /** As on the map: 6 is a robot. */
  type: number;
  isDie?: boolean;
}

/** Who fights in a relay, in order. */
export interface RelayForm {
  self?: RelayFighter[];
  other?: RelayFighter[];
}
