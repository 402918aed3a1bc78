import { push, request } from "@/core/net/messages";

export const AUCTION_SWITCH = 31771;

/** Leads to the auction. */
export const AUCTION_JUMP = 31771;

export interface AuctionLot {
  /** The lot's id; one that lacks it has it as its key. */
  itemId?: number;
  /** Its row in the auction table. */
  auctionItemId: number;
  itemCount: number;
  itemPrice: number;
  /** The highest bidder; none while nobody has bid. */
  userId?: number;
  userName?: string;
}

/** How a lot of the last auction ended. */
export interface AuctionResult {
  /** Here it is the goods id. */
  itemId: number;
  itemCount: number;
  /** Whether it was sold. */
  itemStatus: boolean;
  userName?: string;
  itemPrice?: number;
}

export interface AuctionTimes {
  /** The server second at which the boss fell, which opened the auction. */
  killBossTime: number;
}

export const AuctionOp = { Bid: 1, Lots: 2, Results: 3 } as const;
/** The kind of operate result that says that a bid came too late. */
export const BID_FAILED = 7;

export const AuctionPush = {
  lots: push<Record<number, AuctionLot>>(898),
  results: push<AuctionResult[]>(899),
  times: push<AuctionTimes>(900),
};

export const AuctionRequest = { operate: request<[op: number, lotId?: number, price?: number]>(22112) };
