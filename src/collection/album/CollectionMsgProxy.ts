/*
 * Ties the stage push to the shared `App.collection.collStageInfo` and its update event, and sends
 * the claim of a stage.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { CARD_ALBUM } from "./albumRows";
import { CollectionPush, CollectionRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    COLLECTION_STAGE_UPDATE: [];
  }
}

export class CollectionMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(CollectionPush.stages, App.collection.collStageInfo, GEvent.COLLECTION_STAGE_UPDATE);
  }

  /**
   * Sends and changes nothing here, so `isClaimed` keeps its answer until that record itself
   * changes.
   */
  static sendCollRankStage(type: number, cap: number): void {
    App.socket.sendArgs(CollectionRequest.claimStage, CARD_ALBUM, type, cap, 0);
  }
}
