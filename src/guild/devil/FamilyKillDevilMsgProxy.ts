/*
 * Takes the server's pushes about the demon hunt into App.fkd and announces them as events, and
 * sends the player's actions the other way. State is updated before each dispatch, so listeners
 * can read it at once.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { CampNews, DevilOp, DevilPush, DevilRequest } from "./protocol";

export class FamilyKillDevilMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // Only the manager is held on to. Its warInfo and battleInfo are replaced by new objects on a
    // reset or a new battle, so they must be looked up at each push.
    const { fkd } = App;
    this.listen(DevilPush.war, (payload) => {
      if (!payload) return;
      this.oto(payload, fkd.warInfo);
      DispatcherManager.dispatch(GEvent.FAMILY_KILL_DEVIL);
    });
    this.listen(DevilPush.battle, (payload) => {
      if (!payload) return;
      this.oto(payload, fkd.battleInfo);
      // A push with a demon or squads makes the map rebuild its formation; one without them only
      // reaches the listeners of the camp event.
      const isWhole = payload.boss !== undefined || payload.tp !== undefined;
      DispatcherManager.dispatch(isWhole ? GEvent.FAMILY_KILL_TOTAL_INFO : GEvent.FAMILY_KILL_DEVIL_CAMP);
    });
    this.listen(DevilPush.camp, (payload) => {
      if (!payload) return;
      const { op, p1, p3 } = payload;
      if (op === CampNews.Kills) fkd.battleInfo.kill = p1;
      if (op === CampNews.Fighters && p3) this.oto(p3, fkd.battleDetialInfo);
      // Sent for whatever op arrives, also for those that store nothing here.
      DispatcherManager.dispatch(GEvent.FAMILY_KILL_DEVIL_ENTER, op);
    });
  }

  static sendFamilyKD(op: number, a?: number | string, b?: number, c?: number): void {
    App.socket.sendArgs(DevilRequest.act, op, a, b, c);
  }

  static sendFkdCamp(op: number, guild: number, skill?: number): void {
    App.socket.sendArgs(DevilRequest.camp, op, guild, skill);
  }

  /** `first` stands in the squad, `second` in any. */
  static sendSwapMenber(squad: number, first: number, second: number): void {
    FamilyKillDevilMsgProxy.sendFamilyKD(DevilOp.Swap, squad, first, second);
  }
}
