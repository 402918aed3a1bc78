import type { ServerNotice } from "@/core/common/protocol";
import { push, request } from "@/core/net/messages";

/**
 * The draws whose numbers the kit needs to know. A number names one draw and its row of the luck table; all other draws
 * keep theirs in their own `protocol.ts` (`HARMONY_LUCK`). One that is taken is refused as the content is built.
 */
export const LuckType = { Gold: 1, TenDay: 7, MiniClient: 14 } as const;

/** The task condition that asks for gold draws, counted from the very first. */
export const DrawTask = { Total: 33101 } as const;

/** Which of its row's two prices a draw is paid with. */
export const CostKind = { First: 1, Second: 2 } as const;
export type CostKind = (typeof CostKind)[keyof typeof CostKind];

declare module "@/core/config/rows" {
  interface LuckTemplate {
    type: number;
    /** The preview keys, in a form of the draw's own. */
    preview?: string;
    /** The configuration value with its pools: "quality,per mille,preview key|…". */
    pools?: string;
    /** Guarantees: "big-reward id,draws,preview key|…". After so many draws without one of these goods, one comes. */
    pity?: string;
  }
}

/** What the server keeps of one draw. */
export interface DrawTypeInfo {
  /** All draws ever made. */
  total?: number;
  /** The count that the stage rewards ask for, and the state of each by its id. */
  rc?: number;
  ca?: Record<number, number>;
  /** Red packets of other players' luck: how many may still be opened, and those that were. */
  brpc?: number;
  brps?: Record<number, boolean>;
  /** The best and the worst luck of a ten draw, and the rewards for it that were claimed. */
  mhma?: number;
  mhmi?: number;
  mma?: Record<number, boolean>;
  /** Draws since each big reward last came. */
  [counter: `mbig_${number}`]: number | undefined;
}

/** What a draw has won. The server keeps it until the client has shown it. */
export interface DrawResult {
  /** The luck type. */
  t: number;
  /** One text for each draw; see `parsePrize`. */
  i: string[];
  /** Tells the results of a player apart. */
  n: number;
}

/** Where the player stands in a lottery of several steps. */
export interface PrizeInfo {
  /** The present step, from 1. */
  layer?: number;
  /** The grand prizes of this step that have been won. */
  ar_items?: number[];
  /** Draws left until one is certain. */
  minimum?: number;
  /** Draws made today, where a day has a limit. */
  used?: number;
}

/** Where the player stands in a draw that lights lamps. */
export interface LampDrawInfo {
  /** The present stage, from 1; beyond the last once the draw is over. */
  l: number;
  m: number;
  /** What each lit lamp has brought, by its place from 0. */
  r: Record<number, { itemId: number; count: number }>;
  /** Yuan paid since the draw opened. */
  rmb: number;
}

export const STAGE_CLAIMED = 2;

/** Whose draw was refused: a luck type, or a number above them for the draws without one. */
export type DrawSource = number;

export const DrawPush = {
  /** The records that have changed, by luck type. */
  info: push<Record<number, DrawTypeInfo>>(33101),
  result: push<DrawResult>(33102),
  refused: push<{ source: DrawSource; tip: ServerNotice }>(33103),
};

const DRAW = 1;

export const DrawRequest = {
  draw: request<[type: number, op: typeof DRAW, kind: CostKind, count: number]>(1104),
  /** The player has seen the result of this number. */
  shown: request<[result: number]>(33101),
};
