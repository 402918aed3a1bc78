/*
 * Carries the jewel bowl's messages between the server and `App.jewelbowl`. Incoming state is
 * stored in the manager first and announced by an event afterwards, so listeners find the new
 * values. The static methods send the player's operations and change no local state; results show
 * only once a push arrives.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { JBowlTickeyAwardAction } from "./JBowlTickeyAwardAction";
import { FundOp, type JBowlAward, JBowlPush, type JBowlRecord, JBowlRequest } from "./protocol";

export class JewelBowlMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { jewelbowl } = App;
    // Both this push and the one at login fill the same object and raise the same event, so
    // listeners need not tell them apart.
    this.mirror(JBowlPush.info, jewelbowl.ticketInfo, GEvent.JBOWL_TICKEYINFO);
    this.mirror(JBowlPush.login, jewelbowl.ticketInfo, GEvent.JBOWL_TICKEYINFO);
    this.mirror(JBowlPush.funds, jewelbowl.growthFundDict, GEvent.GROWTH_FUND_UPDATE);
    this.mirror(JBowlPush.fundSteps, jewelbowl.growthFundStepDict, GEvent.GROWTH_FUND_STEP_UPDATE);
    this.listen(JBowlPush.records, this.onRecords);
    this.listen(JBowlPush.bossRecords, this.onBossRecords);
    this.listen(JBowlPush.award, this.onAward);
  }

  private onRecords(records: JBowlRecord[]): void {
    // Replaces the whole list and keeps it oldest first; the manager turns round only its mapped
    // copy for display.
    App.jewelbowl.jewelBowlList = records;
    DispatcherManager.dispatch(GEvent.JBOWL_CLOSE_INFO);
  }

  private onBossRecords(names: string[]): void {
    App.jewelbowl.jBowlBossList = names;
    DispatcherManager.dispatch(GEvent.JBOWL_CLOSE_INFO);
  }

  private onAward(award: JBowlAward): void {
    // Raised before the action is queued, since the action's `endSuspense` does nothing while the
    // flag is down. The action lowers it after its suspense or when it is disposed of, and
    // announces that with the same event as below.
    App.jewelbowl.isTicking = true;
    App.aqueue.addAction(JBowlTickeyAwardAction, award);
    DispatcherManager.dispatch(GEvent.JBOWL_TICKEYINFO);
  }

  static sendTickey(op: number, value?: number): void {
    // Leaves the argument out altogether instead of sending an undefined one.
    if (value === undefined) App.socket.sendArgs(JBowlRequest.operate, op);
    else App.socket.sendArgs(JBowlRequest.operate, op, value);
  }

  static sendGrowthFund(op: number, fund: number): void {
    App.socket.sendArgs(JBowlRequest.fund, op, fund);
  }

  /** Takes the extra reward of so many claimed days. */
  static sendGrowthFundStep(fund: number, days: number): void {
    App.socket.sendArgs(JBowlRequest.fundStep, FundOp.Claim, fund, days);
  }
}
