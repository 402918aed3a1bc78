import type { Duels } from "@/battle/maps/fightSlots";
import { showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { FairyPvpHpView } from "@/pve/modes/hud/FairyPvpHpView";
import { MapOutcome } from "@/world/map/protocol";
import { SceneType } from "@/world/map/rules";
import { FairyPvpMsgProxy } from "./FairyPvpMsgProxy";
import { LeaderOp } from "./protocol";
import { leaderGoods } from "./rules";

/** A duel goes on without a link. Its report is repeated after a longer loss, until the server tells its account. */
function report(result: number): void {
  const send = () => FairyPvpMsgProxy.sendFairyLeader(LeaderOp.Report, result);
  const heard = () => {
    DispatcherManager.removeListener(QVEvent.GAME_RECONNECTION, send);
    DispatcherManager.removeListener(GEvent.FAIRY_PVP, heard);
  };
  DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, send);
  DispatcherManager.addListener(GEvent.FAIRY_PVP, heard);
  send();
}

/** The duels on the chapter map: the leader of the wanderers comes there. */
export const leaderDuels: Duels = {
  createHpView: () => new FairyPvpHpView(),
  finish(won) {
    const r = won ? MapOutcome.Win : MapOutcome.Loss;
    report(r);
    const awards = App.fairyroad.prizeOf(leaderGoods(r));
    showResultFrame(won ? "ShikigamiResultWinFrame" : "ResultLoseFrame", { stype: SceneType.Chapter, r, awards });
  },
};
