/*
 * Carries the raid messages both ways. The static senders return nothing and leave App.raid alone;
 * the listeners write the server's answer there and then dispatch an event, so whoever hears it
 * reads the new state.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RaidOp, RaidPush, RaidRequest } from "./protocol";

/** The offline record and the sweeps. */
export class RaidMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // A push without a count keeps the former one, while a count of 0 is taken as it is.
    this.listen(RaidPush.info, ({ count }) => {
      App.raid.count = count ?? App.raid.count;
      DispatcherManager.dispatch(GEvent.RAID_INFO_UPDATE);
    });
    // The record is replaced whole, not merged, so an optional field that is left out no longer
    // counts.
    this.listen(RaidPush.offline, (record) => {
      App.raid.offliner = record;
      DispatcherManager.dispatch(GEvent.OFFLINE_REWARD_INFO);
    });
  }

  /** @param price The most that the sweep may cost. */
  static sendraid(price: number): void {
    App.socket.sendArgs(RaidRequest.sweep, price);
  }

  /** Fetches the chests of the sweeps. */
  static sendraidReward(): void {
    App.socket.sendArgs(RaidRequest.chests, RaidOp.Chests);
  }

  static sendSubscribed(): void {
    App.socket.sendArgs(RaidRequest.subscribed);
  }

  static offlineInfo(): void {
    App.socket.sendArgs(RaidRequest.offlineInfo, RaidOp.Info);
  }

  static offlineReward(): void {
    App.socket.sendArgs(RaidRequest.offlineReward, RaidOp.Receive);
  }
}
