/*
 * Carries the fairy card messages: the info push is mirrored into the record that `App.fairycard`
 * reads, and the static senders ask for a grade or a star.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FairyCardPush, FairyCardRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAIRYCARD_INFO: [];
  }
}

export class FairyCardMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(FairyCardPush.info, App.fairycard.fairycard_info, GEvent.FAIRYCARD_INFO);
  }

  /**
   * The closing 1 is the request's `times`, so one call asks for one grade.
   */
  static sendGradeInfo(card: number): void {
    App.socket.sendArgs(FairyCardRequest.grade, 0, card, 1);
  }

  /** The first star activates a card. */
  static sendStarInfo(card: number): void {
    App.socket.sendArgs(FairyCardRequest.star, 0, card);
  }
}
