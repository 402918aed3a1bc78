import { push, request } from "@/core/net/messages";
import type { GoodsAmount } from "./goodsList";

declare module "@/core/player/protocol" {
  interface PopInfo {
    /** How much has been smelted towards the limit. */
    rglimit?: number;
    /** How many pieces have been smelted in all. */
    smelted?: number;
  }
}

/** What tells two pieces of one goods id apart. */
export interface GoodsTraits {
  /** Equipment: percent bonus on the base attributes. Inlaid gem: its slot. Rune: its level. Random card: its slot. */
  p1?: number;
  /** Rune: its power. Random card: its type. */
  p2?: number;
  /** Soul ring: its crystal level. Rune: its grade. Random card: its star. */
  p3?: number;
  /** Equipment: the ids of its extra attribute records, separated by commas. Random card: its affixes, like a rune's. */
  p5?: string;
  /** Rune: its random attributes, as "record,grade|record,grade". Random card: its power. */
  p6?: string;
}

/** One stack in one bag. */
export interface GoodsRecord extends GoodsAmount, GoodsTraits {
  /** Unique among the player's goods; requests name a stack by it. */
  id: number;
  btype: number;
  /** The server second at which it was obtained. */
  time: number;
}

/** Why goods come or go. For a gain it decides what the player is shown. */
export const GoodsReason = {
  /** Shown as rising labels. */
  Drop: 1,
  Purchase: 2,
  Use: 3,
  Smelt: 4,
  Compose: 5,
  GameMaster: 6,
  /** Shown in the reward box. */
  Reward: 20,
  OpenBox: 21,
  /** Not shown: there is nothing to tell, or the feature's screen tells it. */
  Quiet: 40,
  Upgrade: 41,
  Rename: 42,
  /** Laid aside, to be had back. */
  Deposit: 43,
} as const;
export type GoodsReason = (typeof GoodsReason)[keyof typeof GoodsReason];

export interface GoodsMove {
  /** From bag, to bag. */
  fb: number;
  tb: number;
  id: number;
}

export const GoodsPush = {
  /** Everything the player holds. */
  all: push<GoodsRecord[]>(30801),
  /** Stacks as they are now; a count of 0 means that the stack is gone. */
  changed: push<GoodsRecord[]>(30802),
  /** What was just received, currencies included. It follows the pushes that carry the new amounts. */
  gained: push<{ reason: GoodsReason; goods: GoodsAmount[] }>(30803),
  fakeCounts: push<number[]>(1126),
};

export const GoodsRequest = {
  use: request<[bag: number, id: number, count: number]>(30801),
  move: request<[fromBag: number, toBag: number, id: number]>(30802),
  moveBatch: request<[null, null, null, moves: GoodsMove[]]>(30803),
  /** Each entry maps one instance id to the count of its stack. */
  smelt: request<[null, null, null, stacks: Record<number, number>[]]>(30804),
  compose: request<[recipeId: number, count: number]>(30805),
  composeBatch: request<[null, null, null, recipeIds: number[]]>(30806),
  composeWorn: request<[recipeId: number, bag: number]>(30807),
  composeWornBatch: request<[null, null, null, recipeIds: number[]]>(30808),
};
