/*
 * Asks for another player's profile and takes in the answer. The push is merged into that player's
 * entry in App.chat.playerInfoList, its arrival is stamped, and then UPDATE_OTHER_BASIC_INFO is
 * dispatched, which an open PlayerInfoAlert waits for.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { OtherPlayerVo } from "./OtherPlayerVo";
import { ProfilePush, ProfileRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The server has told of another player. */
    UPDATE_OTHER_BASIC_INFO: [uid: number];
  }
}

export class ProfileMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(ProfilePush.info, ({ uid, player }) => {
      if (!uid) return;
      const entry = App.chat.playerInfoList[uid] ?? new OtherPlayerVo();
      App.chat.playerInfoList[uid] = entry;
      if (!player) return;
      // Merged, not replaced: a field that this push leaves out keeps its earlier value.
      Object.assign(entry.basicInfo, player);
      entry.updateTime.player = App.clock.serverSecond;
      DispatcherManager.dispatch(GEvent.UPDATE_OTHER_BASIC_INFO, uid);
    });
  }

  static sendAskForOthersInfo(uid: string): void {
    App.socket.sendArgs(ProfileRequest.ask, uid);
  }
}
