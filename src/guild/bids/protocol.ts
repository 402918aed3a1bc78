import { push, request } from "@/core/net/messages";

/** What bids are made with, and what the bid shop takes. */
export const BID_TOKEN = 310801001;

/** The kind of operate result that tells how a bid has ended. */
export const BID_RESULT_KIND = 19;
export const BidResult = { Placed: 1, Failed: 2, PriceChanged: 3, Over: 4 } as const;

/** Marks the day on which the player has looked at the lots. */
export const BID_VISIT = 31801;

/** For the members of all guilds, and what a guild's own members have won together. */
export const BidType = { World: 1, Guild: 2 } as const;

/** A lot as the server describes it. */
export interface BidRecord {
  /** What is put up, as a goods text. */
  api?: string;
  /** The highest bidder and the bidder's guild, each with a name. */
  ca?: number;
  can?: string;
  ads?: number;
  adsn?: string;
  /** The highest bid, and the least that the first must be. */
  cb?: number;
  acp?: number;
  /** Start and end, in server seconds. */
  ast?: number;
  aet?: number;
}

/** By the type of the lots and their ids. */
export type BidRecords = Record<number, Record<number, BidRecord>>;

export interface BidState {
  lots: BidRecords;
  /** Today's exchanges for tokens. */
  exchanged: number;
}

export const BidPush = {
  all: push<BidState>(1320),
  /** Lots that have changed. */
  some: push<BidRecords>(1323),
};

export const BidRequest = {
  info: request(31826),
  exchange: request<[count: number]>(31827),
  bid: request<[type: number, lot: number, price: number]>(31828),
};
