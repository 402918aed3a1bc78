/*
 * Takes in the server's duel messages and writes them into the shared duel state, then tells the
 * views by event. Data is stored before its event goes out, so a listener can read the new state
 * straight from `App.fd`. Requests go the other way through the one static sender.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DuelPush, DuelRequest } from "./protocol";

export class FamilyDuelMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { fd } = App;
    this.listen(DuelPush.records, (records) => {
      if (!records) return;
      fd.recordInfo = [...records];
      DispatcherManager.dispatch(GEvent.FAMILY_DUEL_RECORD);
    });
    this.listen(DuelPush.info, (payload) => {
      if (!payload) return;
      // `fd.info` is read anew at each message, because a reset of the state puts another object
      // in its place.
      this.oto(payload, fd.info);
      DispatcherManager.dispatch(GEvent.FAMILY_DUEL_INFO);
    });
    this.listen(DuelPush.enter, (answer) => {
      if (!answer) return;
      // Without a result the player gets a tip; a result without a key does nothing.
      if (!answer.res) {
        showTip("fd_24");
      } else if (answer.p1) {
        fd.enterkey = answer.p1;
        DispatcherManager.dispatch(GEvent.FAMILY_DUEL_ENTER, answer.res);
      }
    });
    this.listen(DuelPush.scene, (payload) => {
      this.oto(payload, fd.scene);
      // A list from before the fight would not have the player's own blows.
      if (payload?.uid) fd.reqDict.delete(payload.uid);
    });
    this.listen(DuelPush.count, (payload) => {
      if (!payload) return;
      fd.fdc = payload.left;
      fd.bought = payload.bought;
      DispatcherManager.dispatch(GEvent.FAMILY_DUEL_COUNT);
    });
  }

  static sendFamilyDuel(op: number, argument?: number): void {
    App.socket.sendArgs(DuelRequest.act, op, argument);
  }
}
