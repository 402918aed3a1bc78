import { push, request } from "@/core/net/messages";

/** A treasure that somebody has drawn. */
export interface DrawnTreasure {
  /** Whether it is a treasure worth a line. */
  f: boolean;
  iid: number;
  /** They choose the line's text. */
  im: number;
  is: number;
  n: string;
  /** The server second. */
  iit: number;
}

export interface NotableDraw {
  name: string;
  iid: number;
  name1: string;
}

/** The jade pool, and the draw beside it. */
export interface PoolRecord {
  /** The level of the pool that all fill, and the player's own share. */
  water: number;
  score: number;
  /** The claimed stages and the claimed steps of the score, as bits from number 1. */
  wsb: number;
  ssb: number;
  /** The recorded treasures, by record. */
  sr: Record<number, DrawnTreasure>;
  rks: NotableDraw[];
}

export const PoolPush = { pool: push<Partial<PoolRecord>>(32660) };

export const PoolRequest = { pour: request<[]>(32660) };
