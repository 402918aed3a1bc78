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
  isDie?: boolean;
}

/** Who fights in a relay, in order. */
export interface RelayForm {
  self?: RelayFighter[];
  other?: RelayFighter[];
}
