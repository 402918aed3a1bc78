/*
 * Turns the auction pushes into the state of `App.auction` and the events that the views listen
 * to. A push of times opens the auction and hangs `beat` on the heartbeat; lots are taken in only
 * from then on. Once the time is up, `beat` takes itself off, clears the lots and announces the
 * end.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type AuctionLot, AuctionOp, AuctionPush, AuctionRequest } from "./protocol";
import { auctionSeconds } from "./rules";

/** Keeps the auction's lots and its clock. */
export class AuctionMsgProxy extends MessageProxy {
  private duration = 0;
  private isRunning = false;

  protected override addEvent(): void {
    // Read once here, then used by `beat` for each auction.
    this.duration = auctionSeconds();
    this.listen(AuctionPush.lots, this.onLots);
    this.listen(AuctionPush.results, (results) => {
      App.auction.lastGoodsList = results;
      DispatcherManager.dispatch(GEvent.AUCTION_LASTINFO_UPDATE);
    });
    this.listen(AuctionPush.times, (times) => {
      this.oto(times, App.auction.crossTime);
      // The times must be in `crossTime` before this, as listeners read the end from there.
      this.startClock();
      DispatcherManager.dispatch(GEvent.AUCTION_TIME);
    });
  }

  protected override removeEvent(): void {
    DispatcherManager.removeListener(QVEvent.HEARTBEAT, this.beat, this);
  }

  static auctionBuy(itemId: number, price: number): void {
    App.socket.sendArgs(AuctionRequest.operate, AuctionOp.Bid, itemId, price);
  }

  static getAuctionInfo(): void {
    App.socket.sendArgs(AuctionRequest.operate, AuctionOp.Lots);
  }

  static getLastAuctionInfo(): void {
    App.socket.sendArgs(AuctionRequest.operate, AuctionOp.Results);
  }

  private onLots(lots: Record<number, AuctionLot>): void {
    // A last bid may be heard of after the end, and would stand among the lots of the next auction.
    if (!this.isRunning) return;
    const { auction } = App;
    // A push may name only the lots that changed; the others stay as they are.
    this.oto(lots, auction.goodsDic);
    // Numbers as keys stand in ascending order.
    auction.goodsList = Object.entries(auction.goodsDic).map(([id, lot]) =>
      Object.assign(lot, { itemId: Number(lot.itemId ?? id) }),
    );
    DispatcherManager.dispatch(GEvent.AUCTION_INFO_UPDATE);
  }

  private startClock(): void {
    // New times during a run move the end, but must not add a second start.
    if (this.isRunning) return;
    this.isRunning = App.auction.isTiming = true;
    DispatcherManager.dispatch(GEvent.AUCTION_INFO_UPDATE);
    DispatcherManager.addListener(QVEvent.HEARTBEAT, this.beat, this);
  }

  private beat(): void {
    const { auction, clock } = App;
    // With a kill at 1000 and a duration of 600, the auction ends on the first beat at 1600 or
    // later.
    if (auction.crossTime.killBossTime + this.duration > clock.serverSecond) return;
    DispatcherManager.removeListener(QVEvent.HEARTBEAT, this.beat, this);
    // The state is cleared before the event, because `AuctionView` reads `isTiming` when it hears
    // of the end.
    this.isRunning = auction.isTiming = false;
    auction.goodsDic = {};
    auction.goodsList = [];
    DispatcherManager.dispatch(GEvent.AUCTION_END);
  }
}
