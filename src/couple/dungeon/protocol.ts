import { push, request } from "@/core/net/messages";

/** The scene type of the couples' dungeon. */
export const COPY_SCENE = 31442;

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The seconds of a visit, and its map. */
    CP_CAM_TOTAL_TIME: number;
    CP_CAM_MAP: number;
    /** Visits a day, how many more can be bought, and the price of one. */
    CP_CAM_VISITS: readonly [free: number, purchases: number, price: number];
    /** The life of its foes, as a share of what their formula says. */
    CP_CAM_LIFE: number;
  }
}

/** How the two are getting together, or what keeps them from it. */
export const CopyState = { Declined: 0, Asked: 1, Absent: 2, Invited: 3, Over: 4, Entered: 7, NoVisit: 8 } as const;

/** An invitation that nobody answers goes, so that it doesn't stand over whoever plays idly. */
export const INVITATION_SECONDS = 60;

/** Only what has changed. */
export interface CopyChange {
  /** The visits that the couple has left today, and those it can still buy. */
  marr_m_c?: number;
  marr_m_c_buy?: number;
  /** A `CopyState`. */
  res?: number;
  /** The floors behind the couple. */
  lay?: number;
  /** The floors that they have fought for on this visit. */
  fought?: number;
  /** The most floors ever. */
  best?: number;
  /** The server second at which the present visit ends, or the last one did; 0 once it is over. */
  ends?: number;
}

export const CopyPush = { change: push<CopyChange>(590) };

export const CopyOp = { Ask: 1, Accept: 2, Decline: 3, Buy: 4 } as const;

export const CopyRequest = { act: request<[op: number]>(31442) };
