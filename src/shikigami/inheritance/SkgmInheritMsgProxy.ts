/*
 * Sends the request to activate a part and takes in the pushed changes to the inheritance record.
 * Each push is compared with the old record, merged into it, and then announced, first for newly
 * raised cards and finally for the record as a whole.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SkgmType } from "../model/protocol";
import { cardRow } from "../model/rules";
import { InheritKey, SkgmInheritPush, SkgmInheritRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    SKGM_INHERITED_INFO: [];
    /** The quality of a companion has been raised. */
    UP_QUA_POP: [card: number];
  }
}

/**
 * The key for card 0 is "utr_0"; dropping its last character leaves the prefix "utr_".
 */
const RAISED = InheritKey.raisedCard(0).slice(0, -1);

export class SkgmInheritMsgProxy extends MessageProxy {
  /** The first push tells of what was raised before. */
  private isFrist = true;

  static sendActivePart(part: number): void {
    App.socket.sendArgs(SkgmInheritRequest.activate, null, part);
  }

  protected override addEvent(): void {
    this.listen(SkgmInheritPush.info, this.__infoHandler);
  }

  private __infoHandler(changes: Record<string, number> | undefined): void {
    if (!changes) return;
    const { starInfo } = App.skgmInherit;
    const announces = !this.isFrist && App.common.showsChanges;
    // Has to run before the merge: a card is newly raised only while the old record still lacks
    // its key.
    const raised = Object.keys(changes).filter((key) => key.startsWith(RAISED) && changes[key] === 1 && !starInfo[key]);
    this.oto(changes, starInfo);
    this.isFrist = false;
    // Comes after the merge, so that whoever reacts reads the new record.
    if (announces) for (const key of raised) showRaisedCard(Number(key.slice(RAISED.length)));
    DispatcherManager.dispatch(GEvent.SKGM_INHERITED_INFO);
  }
}

function showRaisedCard(card: number): void {
  DispatcherManager.dispatch(GEvent.UP_QUA_POP, card);
  const row = cardRow(card);
  if (row) void App.ui.showPopup("GoodsAvatarUpQuaPop", row, SkgmType.Card, 1);
}
