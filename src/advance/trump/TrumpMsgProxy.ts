/*
 * Sends the raises of souls and parts, and merges the grades that come back into `App.trump`. A
 * raise changes nothing locally; the new grade arrives with a push.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { AUTO_RAISE, TrumpPush, TrumpRequest } from "./protocol";

export class TrumpMsgProxy extends MessageProxy {
  static requestUp(masType: number, sonType: number): void {
    App.socket.sendArgs(TrumpRequest.raise, masType, sonType);
  }

  /**
   * Shares message 1018 with the single raise. The 999 in place of a master type tells them apart:
   * 999, 2 raises soul 2 with its parts, 307, 2 the soul alone.
   */
  static requestAutoUp(soul: number): void {
    App.socket.sendArgs(TrumpRequest.autoRaise, AUTO_RAISE, soul);
  }

  protected override addEvent(): void {
    this.listen(TrumpPush.souls, (changes) => {
      // An empty push neither merges nor wakes the listeners.
      if (!changes) return;
      App.trump.merge(changes);
      DispatcherManager.dispatch(GEvent.TRUMP_SOUL);
    });
  }
}
