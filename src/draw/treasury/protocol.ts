import { push, request } from "@/core/net/messages";
import type { DrawSource } from "@/draw/shared/protocol";

export const TREASURY_SWITCH = 33142;
export const TREASURY_JUMP = 33147;
export const TREASURY_SOURCE: DrawSource = 145;

/** Pays for everything in the treasury. */
export const TREASURY_COIN = 116200001;

export interface TreasurySlot {
  /** What one drop of it brings. */
  id: number;
  c: number;
  /** How many drops it holds. */
  s: number;
  /** It is another one whenever the pool is dealt anew. */
  itemid: number;
}

export interface TreasuryPool {
  /** The pool as dealt, by slot from 1. */
  ag: Record<number, TreasurySlot>;
  /** The drops that have been taken. */
  bg?: Record<number, { s: number }>;
}

export const TreasuryOp = { Draw: 1, Refresh: 2 } as const;

export const TreasuryPush = { pool: push<TreasuryPool>(897) };

export const TreasuryRequest = {
  treasury: request<[op: typeof TreasuryOp.Draw, count: number] | [op: typeof TreasuryOp.Refresh, none: 0]>(866),
};
