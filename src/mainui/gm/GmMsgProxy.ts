/*
 * Carries the commands over the socket. `sendGmInfo` returns nothing: the list comes as a push,
 * which replaces `GmInfo` before `GM_UPDATE` goes out, so that listeners read the new list.
 */
import { App } from "@/core/App";
import { GmPush, GmRequest } from "@/core/common/gmProtocol";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";

/** Fetches and runs the game master's commands. */
export class GmMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(GmPush.commands, (commands) => {
      App.gm.GmInfo = commands;
      DispatcherManager.dispatch(GEvent.GM_UPDATE);
    });
  }

  static sendGmInfo(): void {
    App.socket.sendArgs(GmRequest.commands);
  }

  static __sendGmOrder(commandText: string): void {
    App.socket.sendArgs(GmRequest.run, commandText);
  }
}
