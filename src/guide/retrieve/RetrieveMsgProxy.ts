/*
 * Sends retrieve requests and merges the pushed lists into `App.retrieve`, then announces
 * RETRIEVE_UPDATE.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RetrievePush, RetrieveRequest } from "./protocol";

export class RetrieveMsgProxy extends MessageProxy {
  static reqRetrieve(type: number): void {
    App.socket.sendArgs(RetrieveRequest.retrieve, type);
  }

  protected override addEvent(): void {
    this.listen(RetrievePush.info, (info) => {
      if (!info) return;
      // The merge is shallow: over {1: {7: 2}, 2: {8: 1}}, a push of {1: {9: 1}} drops goods 7 and
      // keeps type 2.
      App.retrieve.retrieveInfo = "open" in info ? {} : { ...App.retrieve.retrieveInfo, ...info };
      DispatcherManager.dispatch(GEvent.RETRIEVE_UPDATE);
    });
  }
}
