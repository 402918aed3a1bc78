import { push, request } from "@/core/net/messages";

/** The jade pool. */
export interface PoolRecord {
  /** The level of the pool that all fill, and the player's own share. */
  water: number;
  score: number;
  /** The claimed stages and the claimed steps of the score, as bits from number 1. */
  wsb: number;
  ssb: number;
}

export const PoolPush = { pool: push<Partial<PoolRecord>>(32660) };

export const PoolRequest = { pour: request<[]>(32660) };

/** Operations of the guild. A stage of 0 stands for all that are due. */
export const PoolOp = { ClaimStep: 67, ClaimStage: 68 } as const;
