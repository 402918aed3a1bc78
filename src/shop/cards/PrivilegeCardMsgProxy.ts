/*
 * Keeps the card states and luck counts of App.pc in step with the server's pushes, announces
 * changes by events and sends card operations. A card that has just become active also gets a
 * popup in the action queue.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { NextPopupAction } from "@/core/ui/actions/NextPopupAction";
import { CARD_TYPES, type CardOp, CardPush, CardRequest, type CardStates, cardId } from "./protocol";

export class PrivilegeCardMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CardPush.states, this.onStates);
    this.mirror(CardPush.luckyCounts, App.pc.luckyData, GEvent.BOSS_LUCKY_COUNT);
  }

  private onStates(states: CardStates): void {
    // Has to run before the merge below, which overwrites the old flags it compares with. It finds
    // one card at most: if 1 and 3 become active together, the popup is for 1.
    const activated = CARD_TYPES.find((type) => states[`o${type}`] && !App.pc.getActvieStatus(type));
    this.oto(states, App.pc.serverData);
    DispatcherManager.dispatch(GEvent.PRIVILEGE_CARD_UPDATE);
    // The payment may have raised the VIP grade as well, which has a show of its own.
    if (activated && App.common.showsChanges) {
      App.aqueue.addAction(NextPopupAction, "ActivedTipPop", cardId(activated));
    }
  }

  static sendActivateCard(op: CardOp, cardId: number): void {
    App.socket.sendArgs(CardRequest.operate, op, cardId);
  }
}
