/*
 * Carries the depot's messages between the server and App.fdepot. A push of ids is the backbone:
 * it drops what has left, asks for the goods not yet held, and their arrival is stored by a later
 * push. Screens are told by events after the state has changed.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsRecord } from "@/core/goods/protocol";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FamilyMsgProxy } from "../model/FamilyMsgProxy";
import { DepotPush, DepotRequest, FETCH_GOODS } from "./protocol";

export class FamilyDepotMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { fdepot } = App;
    this.listen(DepotPush.added, this.store);
    this.listen(DepotPush.goods, this.store);
    this.listen(DepotPush.ids, this.onIds);
    // The object itself is handed over here, so sectBoxData has to stay the same object; pushes
    // would not reach a replacement.
    this.mirror(DepotPush.boxes, fdepot.sectBoxData, GEvent.FAMILY_DEPOT_BOX);
    this.mirror(DepotPush.smelting, fdepot, GEvent.SECT_RECYLE_INFO);
    this.listen(DepotPush.log, (lines) => {
      if (!lines) return;
      fdepot.sectRecordList = lines;
      DispatcherManager.dispatch(GEvent.SECTDEPOT_RECORD);
    });
  }

  static open(): void {
    App.socket.sendArgs(DepotRequest.open);
  }

  /** Sends the chosen pieces. They are chosen again if the depot does not take them. */
  static donate(): void {
    const { fdepot } = App;
    App.socket.sendArgs(DepotRequest.donate, null, null, null, fdepot.sectDonateArr);
    fdepot.sectDonateArrCopy = fdepot.sectDonateArr;
    // A new array, not the old one emptied: the copy points to the old one, and a failed donation
    // is restored from it.
    fdepot.sectDonateArr = [];
  }

  static take(id: number): void {
    App.socket.sendArgs(DepotRequest.take, id);
  }

  static smelt(): void {
    App.socket.sendArgs(DepotRequest.smelt, null, null, null, App.fdepot.sectSmeltingArr);
  }

  private store(records: GoodsRecord[]): void {
    if (!records) return;
    App.fdepot.store(records);
    DispatcherManager.dispatch(GEvent.FAMILY_DEPOT_INFO);
  }

  private onIds(ids: number[]): void {
    if (!ids) return;
    const isEmpty = ids.length === 1 && ids[0] === 0;
    // Comes before the search for missing goods. With 1, 2 and 3 held, the ids 2 and 4 leave only
    // 2, and just 4 is asked for.
    App.fdepot.keepOnly(isEmpty ? [] : ids);
    if (!isEmpty) {
      const held = new Set(App.fdepot.depotInfo.map(({ id }) => id));
      const missing = ids.filter((id) => !held.has(id));
      FamilyMsgProxy.sendFamily(FETCH_GOODS, 0, 0, missing);
    }
    // Sent at once, so goods that have left vanish without waiting; the missing ones bring the
    // event again when they are stored.
    DispatcherManager.dispatch(GEvent.FAMILY_DEPOT_INFO);
  }
}
