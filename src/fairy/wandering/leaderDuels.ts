import type { Duels } from "@/battle/maps/fightSlots";
import { showResultFrame } from "@/battle/results/resultOpeners";
import { previewGoods } from "@/core/goods/goodsList";
import { FairyPvpHpView } from "@/pve/modes/hud/FairyPvpHpView";
import { MapOutcome } from "@/world/map/protocol";
import { SceneType } from "@/world/map/rules";
import { FairyPvpMsgProxy } from "./FairyPvpMsgProxy";
import { LeaderOp } from "./protocol";
import { leaderGoods } from "./rules";

/** The duels on the chapter map: the leader of the wanderers comes there. */
export const leaderDuels: Duels = {
  createHpView: () => new FairyPvpHpView(),
  finish(won) {
    const r = won ? MapOutcome.Win : MapOutcome.Loss;
    FairyPvpMsgProxy.sendFairyLeader(LeaderOp.Report, r);
    const awards = previewGoods(leaderGoods(r));
    showResultFrame(won ? "ShikigamiResultWinFrame" : "ResultLoseFrame", { stype: SceneType.Chapter, r, awards });
  },
};
