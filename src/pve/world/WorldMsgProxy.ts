import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PlayerPush } from "@/core/player/protocol";
import { WorldPush, WorldRequest } from "./protocol";

/** The world rank and the chapter boxes. */
export class WorldMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(WorldPush.rank, (entries) => {
      App.world.rankList = entries;
      DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA);
    });
    this.listen(PlayerPush.popInfo, ({ isReceive }) => {
      if (!isReceive) return;
      App.world.receiveList = isReceive;
      DispatcherManager.dispatch(GEvent.WORLD_CHAPTERBOX);
    });
  }

  static sendRank(): void {
    App.socket.sendArgs(WorldRequest.rank);
  }

  static sendWorldChapterBox(target: number): void {
    App.socket.sendArgs(WorldRequest.chapterBox, target);
  }
}
