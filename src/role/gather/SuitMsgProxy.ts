import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SuitPush, SuitRequest } from "./protocol";

function merge(state: object, payload: object | undefined, event: "SUITINFO" | "SKGM_SUIT_INFO"): void {
  if (!payload) return;
  Object.assign(state, payload);
  DispatcherManager.dispatch(event);
}

export class SuitMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(SuitPush.pieces, (masks) => merge(App.suit.suit_info, masks, GEvent.SUITINFO));
    this.listen(SuitPush.stages, (stages) => merge(App.suit.claimedStages, stages, GEvent.SUITINFO));
    this.listen(SuitPush.shikigami, (state) => merge(App.suit.skgmSuitInfo, state, GEvent.SKGM_SUIT_INFO));
  }

  /** Claims the stage that needs so many pieces. */
  static getSuit(tid: number, pieces: number): void {
    App.socket.sendArgs(SuitRequest.claim, null, tid, pieces);
  }

  static getSkgmSuit(): void {
    App.socket.sendArgs(SuitRequest.shikigami, null, 1);
  }
}
