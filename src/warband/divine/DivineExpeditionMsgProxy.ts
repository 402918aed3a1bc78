import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { MiningOp, MiningRequest } from "./area/protocol";
import { DivineOp, DivinePush, DivineRequest, LINE_UP, type LineUp, LineUpOp } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    DEXPEDITION_INFOUPDATE: [];
    DEXPEDITION_UPBATTLE: [];
    /** The player follows a fallen guardian's light to the next floor. */
    SDA_ENTER_NEXTFLOOR: [];
    /** The fight is over in which a boss of the map has fallen; what it leaves waits for the player. */
    DEXP_AWARD_FLY: [eventId: number];
    /** Another event of the map has been chosen. */
    SDA_GIRL_SELECT: [];
  }
}

export class DivineExpeditionMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(DivinePush.band, App.dem.divineInfo, GEvent.DEXPEDITION_INFOUPDATE);
    this.mirror(DivinePush.own, App.dem.divineInfo, GEvent.DEXPEDITION_INFOUPDATE);
    this.listen(DivinePush.lineUp, (lineUp) => {
      App.dem.setLineUp(lineUp);
      DispatcherManager.dispatch(GEvent.DEXPEDITION_UPBATTLE);
    });
    this.listen(DivinePush.battle, (log) => {
      App.dem.battleData = log;
      if (App.dem.curBossTemp) void App.ui.showPopup("DExpBattleMainView", App.dem.curBossTemp.id);
    });
    DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, () => App.dem.forgetSent());
  }

  /** Replaces the lists of some kinds. */
  static sendLineUp(lists: LineUp): void {
    App.dem.noteSent(lists);
    App.socket.sendArgs(DivineRequest.lineUp, LineUpOp.Replace, LINE_UP, 0, lists);
  }

  static sendUpBattle(kind: number, sonType: number): void {
    App.dem.noteSent({ [kind]: [...App.dem.getLatestList(kind), sonType] });
    App.socket.sendArgs(DivineRequest.lineUp, LineUpOp.Add, LINE_UP, kind, sonType);
  }

  static claimRewards(): void {
    App.socket.sendArgs(DivineRequest.expedition, DivineOp.ClaimRewards, 0, 0);
  }

  static reqBattleInfo(eventId: number): void {
    App.socket.sendArgs(DivineRequest.battle, 0, eventId, LINE_UP);
  }

  /** Sends companions to a mine. */
  static sendToMine(mine: number, companions: number[]): void {
    App.socket.sendArgs(MiningRequest.operate, MiningOp.Send, mine, companions);
  }

  static finishMine(mine: number): void {
    App.socket.sendArgs(MiningRequest.operate, MiningOp.FinishNow, mine);
  }

  static claimMine(mine: number): void {
    App.socket.sendArgs(MiningRequest.operate, MiningOp.Claim, mine);
  }
}
