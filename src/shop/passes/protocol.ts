import { push, request } from "@/core/net/messages";

/** The player's part in a pass. */
export interface FLGPassVo {
  /** The claims of the free track and of the paid one: a bit for each tier, eight to a number. */
  gos: number[];
  gss: number[];
  /** 0 while the player may not see the pass. */
  wta: number;
  /** The server second at which a pass ends for good. */
  nwtet?: number;
  /** The server second at which a pass that repeats starts afresh. */
  resetAt?: number;
  /** From 1. */
  step: number;
  /** What the pass measures. */
  value: number;
  /** Whether the paid track has been bought. */
  active: boolean;
}

/** By pass type. */
export type PassRecords = Record<number, FLGPassVo>;

export const PassTrackId = { Free: 1, Paid: 2 } as const;
export type PassTrackId = (typeof PassTrackId)[keyof typeof PassTrackId];

export const ClaimOp = { One: 1, All: 2 } as const;

/** Each record replaces that of its type. */
export const PassPush = { records: push<PassRecords>(940) };

export const PassRequest = {
  claim: request<
    | [op: typeof ClaimOp.One, tierId: number, track: PassTrackId, passType: number]
    | [op: typeof ClaimOp.All, passType: number]
  >(904),
};
