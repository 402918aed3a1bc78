/*
 * Sends the player's card requests to the server and turns its answer to a combination into a
 * client event. The requests return nothing.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RandomCardOp, RandomCardPush, RandomCardRequest } from "./protocol";

export class RandomCardMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(RandomCardPush.combined, ({ card }) => {
      // The push carries just an id, so the new card must already be among the player's cards;
      // otherwise no result is announced.
      const made = App.rc.getCardByTid(card);
      if (made) DispatcherManager.dispatch(GEvent.RANDOM_CARD_COM_RESULT, [made]);
    });
  }

  /** Puts a card into a slot of its type, in place of the one there. */
  static place(type: number, slot: number, card: number): void {
    App.socket.sendArgs(RandomCardRequest.place, RandomCardOp.Place, type, slot, card);
  }

  /**
   * Takes type and slot as one code, the form a placed card keeps in `p1`.
   */
  static takeOut(slotCode: number): void {
    App.socket.sendArgs(RandomCardRequest.takeOut, RandomCardOp.TakeOut, slotCode);
  }

  static combine(left: number, right: number): void {
    App.socket.sendArgs(RandomCardRequest.combine, RandomCardOp.Combine, left, right);
  }

  static placeBest(type: number): void {
    App.socket.sendArgs(RandomCardRequest.placeBest, RandomCardOp.PlaceBest, type);
  }
}
