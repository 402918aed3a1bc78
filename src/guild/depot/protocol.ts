import type { GoodsRecord } from "@/core/goods/protocol";
import { push, request } from "@/core/net/messages";

/** The depot, and its pages beside the depot itself. */
export const DepotSwitch = { Depot: 184, Bids: 182, BidShop: 580, Spare: 581 } as const;
export const DepotTab = { Depot: 0, Bids: 1, BidShop: 2, Spare: 3 } as const;

/** Lead to the depot and to the bids. */
export const DepotJump = { Depot: 31811, Bids: 31812 } as const;

/** By gift: how many a day brings, how many of them are left, and the second at which they are renewed. */
export interface DepotBoxes {
  depot_fcbc: Record<number, number>;
  depot_fcpbc: Record<number, number>;
  depot_fct: Record<number, number>;
}

/** What has been smelted towards the next chest. */
export interface SmeltProgress {
  smelted: number;
}

export const DepotPush = {
  /** Goods that have just come in. */
  added: push<GoodsRecord[]>(946),
  /** The ids of all that lies in the depot; a single 0 for an empty one. */
  ids: push<number[]>(949),
  /** The goods that were asked for. */
  goods: push<GoodsRecord[]>(950),
  /** What has happened: "second|name|kind|goods". */
  log: push<string[]>(951),
  boxes: push<Partial<DepotBoxes>>(1020),
  smelting: push<SmeltProgress>(959),
};

/** An operation of `GuildRequest.operate`. */
export const FETCH_GOODS = 34;

export const DepotRequest = {
  open: request(31822),
  donate: request<[null, null, null, ids: readonly number[]]>(31823),
  take: request<[id: number]>(31824),
  smelt: request<[null, null, null, ids: readonly number[]]>(31825),
};

export const DepotNews = { Donated: 1, Taken: 2 } as const;
