/*
 * Carries the messages of the dan ladder. The static methods send requests, info from the server
 * is merged into the shared danBattleInfo before an event tells the views, and the answer about an
 * opponent ends in a tip or in a fight.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { RobotKind } from "@/pve/campaign/robots";
import { type DanBattleInfo, DanPush, DanRefusal, DanRequest } from "./protocol";

/**
 * Looked up by the state in a refusal. A state not listed here gets the text danbattle10 too.
 */
const REFUSALS: Record<number, string> = { [DanRefusal.Moved]: "danbattle10", [DanRefusal.Busy]: "danbattle15" };

export class DanBattleMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(DanPush.info, this.__infoHandler);
    this.listen(DanPush.opponent, this.__opponentHandler);
  }

  /** @param op A `DanOp`. */
  static sendLevelBattle(op: number, value: number, uid?: number): void {
    App.socket.sendArgs(DanRequest.act, op, value, uid);
  }

  static getStepReward(tid: number): void {
    // The tid travels as the second argument, so null holds the first place.
    App.socket.sendArgs(DanRequest.claimStep, null, tid);
  }

  /**
   * window is split off from the rest: it only decides whether the alert appears and is not merged
   * into the model.
   */
  private __infoHandler({ window, ...info }: Partial<DanBattleInfo>): void {
    const { danbattle } = App;
    // Must come first, because the dan and the rank below are read from the model and would
    // otherwise be the old ones.
    this.oto(info, danbattle.danBattleInfo);
    // Whoever has come to the next dan begins at its foot, so the rank alone would read as a fall.
    const dan = Language.getString(`danbattle04_${danbattle.dan}`);
    const rank = danbattle.danBattleInfo.rk ?? 0;
    if (window) Alert.show(Language.getString("danbattle17", dan, rank), { buttons: Alert.YES });
    DispatcherManager.dispatch(GEvent.DAN_BATTLE_INFO);
  }

  private __opponentHandler(answer: PayloadOf<typeof DanPush.opponent>): void {
    // The presence of the key marks a refusal, not its value, so a state of 0 counts as one.
    if ("state" in answer) showTip(REFUSALS[answer.state ?? 0] ?? "danbattle10");
    else App.campaign.addRobot(answer, RobotKind.DanBattle);
  }
}
