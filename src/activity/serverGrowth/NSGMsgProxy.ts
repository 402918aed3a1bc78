/*
 * Carries the messages of App.nsg: pushes are mirrored into its two info objects and announced by
 * events, and the static methods send requests. Those share one request id and differ in the
 * operation that comes first.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { NsgOp, NsgPush, NsgRequest } from "./protocol";

export class NSGMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Both target objects are read from App.nsg here, so it must exist before the events are
    // added.
    this.mirror(NsgPush.purchases, App.nsg.buyInfo, GEvent.NSG_INFO);
    this.mirror(NsgPush.buyers, App.nsg.panelInfo, GEvent.NSG_FAKEINFO);
  }

  /** Asks how many have joined the group buy of a day. */
  static sendPanel(day: number): void {
    App.socket.sendArgs(NsgRequest.operate, NsgOp.Panel, day);
  }

  static sendBuyGift(id: number, count = 1): void {
    // The count goes last and is 1 unless the caller gives another.
    App.socket.sendArgs(NsgRequest.operate, NsgOp.BuyGift, id, count);
  }

  /** Joins a group buy. */
  static sendDirectBuy(id: number): void {
    App.socket.sendArgs(NsgRequest.operate, NsgOp.Join, id);
  }

  static sendGetTeamGift(id: number): void {
    App.socket.sendArgs(NsgRequest.operate, NsgOp.ClaimTeamGift, id);
  }
}
