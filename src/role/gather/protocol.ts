import { push, request } from "@/core/net/messages";

export const GATHER_SWITCH = 145;
export const GATHER_JUMP = 944;
/** The task condition of `mv` claimed stages, over all suits. */
export const GATHER_TASK = 30950;

/** In place of a piece mask: every piece is collected. */
export const ALL_PIECES = -1;

/** A number for each suit, by its `tid`. */
export type BySuit = Record<number, number>;

export const SuitPush = {
  /** Piece masks. */
  pieces: push<BySuit>(878),
  /** How many stages are claimed. */
  stages: push<BySuit>(30944),
  /** The piece masks of the shikigami's suits, on request. */
  shikigami: push<BySuit>(934),
};

export const SuitRequest = {
  claim: request<[null, tid: number, pieces: number]>(842),
  shikigami: request<[null, 1]>(900),
};
