import { singleton } from "@/core/utils/singleton";
import type { AuctionLot, AuctionResult, AuctionTimes } from "./protocol";
import { auctionSeconds } from "./rules";

/** The lots of the running auction, and how the last one ended (`App.auction`). */
export class AuctionManager {
  goodsDic: Record<number, AuctionLot> = {};
  /** The same lots, by their ids. */
  goodsList: AuctionLot[] = [];
  lastGoodsList: AuctionResult[] = [];
  readonly crossTime: AuctionTimes = { killBossTime: 0 };
  /** An auction runs. */
  isTiming = false;

  /** The server second at which the auction closes. */
  get endSecond(): number {
    return this.crossTime.killBossTime + auctionSeconds();
  }

  static get instance(): AuctionManager {
    return singleton(AuctionManager);
  }
}
