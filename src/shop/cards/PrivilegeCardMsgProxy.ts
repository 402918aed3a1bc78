import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type CardOp, CardPush, CardRequest } from "./protocol";

export class PrivilegeCardMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { serverData, luckyData } = App.pc;
    this.mirror(CardPush.states, serverData, GEvent.PRIVILEGE_CARD_UPDATE);
    this.mirror(CardPush.luckyCounts, luckyData, GEvent.BOSS_LUCKY_COUNT);
  }

  static sendActivateCard(op: CardOp, cardId: number): void {
    App.socket.sendArgs(CardRequest.operate, op, cardId);
  }
}
