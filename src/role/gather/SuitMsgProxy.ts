/*
 * Connects the suit records in App.suit with the server: pushes are mirrored into them, and the
 * static methods send requests.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SuitPush, SuitRequest } from "./protocol";

export class SuitMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Pieces and stages share an event, as a claim depends on both.
    this.mirror(SuitPush.pieces, App.suit.suit_info, GEvent.SUITINFO);
    this.mirror(SuitPush.stages, App.suit.claimedStages, GEvent.SUITINFO);
    this.mirror(SuitPush.shikigami, App.suit.skgmSuitInfo, GEvent.SKGM_SUIT_INFO);
  }

  /** Claims the stage that needs so many pieces. */
  static getSuit(tid: number, pieces: number): void {
    // At two pieces a stage, the third stage is named by 6.
    App.socket.sendArgs(SuitRequest.claim, null, tid, pieces);
  }

  static getSkgmSuit(): void {
    App.socket.sendArgs(SuitRequest.shikigami, null, 1);
  }
}
