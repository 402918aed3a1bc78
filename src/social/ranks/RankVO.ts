import type { RankEntry, RankPayload } from "./protocol";
import type { PlaceArea } from "./rankSteps";

/** One place of a list. */
export interface RankVO extends RankEntry {
  /** From 1. */
  rank: number;
  type: string;
}

/** A list as the client keeps it. A newer one refills the same record, so a view may hold on to it. */
export interface RankRecord extends Required<Omit<RankPayload, "rank" | "type">> {
  type: string;
  /** The frame time at which it arrived. */
  rtime: number;
  list: RankVO[];
}

/** Where the player stands in a list. */
export type OwnPlace = Pick<RankRecord, "order" | "score">;

/** A reward step as the rows of an activity show it: its first and last place, and the list. */
export interface RankStep {
  step: number;
  si: number;
  ei: number;
  vo: Pick<RankRecord, "type"> & Partial<RankRecord>;
}

export const areaOf = ({ si, ei }: RankStep): PlaceArea => (si === ei ? [si] : [si, ei]);
