/*
 * Carries bids between server and client: pushes are written into App.familyBid and announced with
 * FAMILY_BID, and the static methods send the player's requests.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { BidLot } from "./FamilyBidManager";
import { BidPush, BidRequest } from "./protocol";
import { nextBid } from "./rules";

export class FamilyBidMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { familyBid } = App;
    this.listen(BidPush.all, (state) => {
      if (!state) return;
      familyBid.fmBidInfo = state.lots;
      familyBid.exchanged = state.exchanged;
      DispatcherManager.dispatch(GEvent.FAMILY_BID);
    });
    this.listen(BidPush.some, (changed) => {
      if (!changed) return;
      for (const [type, lots] of Object.entries(changed)) {
        // Merges by lot id. If lots 1 and 2 are held and the push brings 2, lot 1 stays and 2 is
        // replaced as a whole, so a changed record must arrive complete.
        familyBid.fmBidInfo[Number(type)] = { ...familyBid.fmBidInfo[Number(type)], ...lots };
      }
      DispatcherManager.dispatch(GEvent.FAMILY_BID);
    });
  }

  static requestFmBidInfo(): void {
    App.socket.sendArgs(BidRequest.info);
  }

  static requestExcahgneFMbid(count: number): void {
    App.socket.sendArgs(BidRequest.exchange, count);
  }

  static bid(lot: BidLot): void {
    App.socket.sendArgs(BidRequest.bid, lot.type, lot.id, nextBid(lot));
  }
}
