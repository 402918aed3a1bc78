/*
 * Carries the messages of the dragon wish: static methods send requests, and one listener takes in
 * the records. No request returns a result here; records arrive as a push, go into
 * `App.dragonwish` and are then announced by an event.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DragonWishPush, DragonWishRequest } from "./protocol";

export class DragonWishMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(DragonWishPush.records, (records) => {
      // Stored before the event goes out, so that listeners find the new list.
      App.dragonwish.records = records;
      DispatcherManager.dispatch(GEvent.DRAGONWISH_RECORD);
    });
  }

  static wish(): void {
    App.socket.sendArgs(DragonWishRequest.wish);
  }

  static setQuick(on: boolean): void {
    App.socket.sendArgs(DragonWishRequest.quick, on);
  }

  static askForRecords(): void {
    App.socket.sendArgs(DragonWishRequest.records);
  }
}
