import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LinkPush } from "@/core/net/wire";
import { type DropRecord, HangupPush, HangupRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    HANGUP_DROP_GOODS: [drops: DropRecord[]];
  }
}

/** The loot of the chapter map. */
export class HangupMsgProxy extends MessageProxy {
  static requestDrop(monsters: number): void {
    App.socket.sendArgs(HangupRequest.drops, monsters);
  }

  static collect(): void {
    App.socket.sendArgs(HangupRequest.collect);
  }

  protected override addEvent(): void {
    this.listen(HangupPush.drops, (drops) => DispatcherManager.dispatch(GEvent.HANGUP_DROP_GOODS, drops));
    // The last request to collect may have gone down with the link. The server pays for a node only once.
    this.listen(LinkPush.welcome, () => {
      if (App.common.inWorld) HangupMsgProxy.collect();
    });
  }
}
