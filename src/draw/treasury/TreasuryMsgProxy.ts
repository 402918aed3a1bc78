/*
 * Carries the treasury's messages: a pushed pool is stored in App.treasury and announced with
 * CS_DRAW, while drawing and refreshing send the same request with a different operation.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { TreasuryOp, TreasuryPush, TreasuryRequest } from "./protocol";

export class TreasuryMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(TreasuryPush.pool, (pool) => {
      // The old pool must be kept before it is overwritten, since TreasuryManager finds the slots
      // just drawn by comparing the two. After the first push there is no earlier pool, and it
      // reports none.
      App.treasury.lastDrawData = App.treasury.curDrawData;
      App.treasury.curDrawData = pool;
      DispatcherManager.dispatch(GEvent.CS_DRAW);
    });
  }

  static getDraw(count: number): void {
    App.socket.sendArgs(TreasuryRequest.treasury, TreasuryOp.Draw, count);
  }

  static refresh(): void {
    App.socket.sendArgs(TreasuryRequest.treasury, TreasuryOp.Refresh, 0);
  }
}
