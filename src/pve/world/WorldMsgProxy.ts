/*
 * Carries the world screen's messages. Pushes come in through addEvent, which stores the claimed
 * boxes in App.world or passes travellers straight on as an event. The static methods send
 * requests, those for the ranking and its deeds by way of RankMsgProxy.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PlayerPush } from "@/core/player/protocol";
import { GloriousOp } from "@/social/ranks/protocol";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { WorldPush, WorldRequest } from "./protocol";

/** The chapter boxes, and the list of who has come furthest. */
export class WorldMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(PlayerPush.popInfo, ({ isReceive }) => {
      // A push without the field leaves the stored list alone, whereas an empty array is truthy
      // and clears it.
      if (!isReceive) return;
      // Stored before the dispatch, so listeners that read App.world find the new list.
      App.world.receiveList = isReceive;
      DispatcherManager.dispatch(GEvent.WORLD_CHAPTERBOX);
    });
    this.listen(WorldPush.travellers, ({ worldChapter, people }) =>
      DispatcherManager.dispatch(GEvent.WORLD_TRAVELLERS, worldChapter, people),
    );
  }

  static sendRank(): void {
    RankMsgProxy.getRankList(RankType.world_road);
  }

  static askForDeeds(): void {
    RankMsgProxy.sendGloriousInfo(GloriousOp.Ask, RankType.world_road);
  }

  static askForTravellers(worldChapter: number): void {
    App.socket.sendArgs(WorldRequest.travellers, worldChapter);
  }

  static sendWorldChapterBox(target: number): void {
    App.socket.sendArgs(WorldRequest.chapterBox, target);
  }
}
