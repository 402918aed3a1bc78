/*
 * Carries the dungeon's requests to the server and its pushes into `App.cp`. A push brings only
 * some fields, which are stored first; then a state, if present, may show a tip, ask the player or
 * enter the map. Last comes the general change event, on which the popup and the running dungeon
 * redraw themselves.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { CpPage } from "../frame/CpPage";
import { InvitationAction } from "./InvitationAction";
import { type CopyChange, CopyOp, CopyPush, CopyRequest, CopyState, INVITATION_SECONDS } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    CP_COPY_FREQUENCY: [];
    /** The two have come together, and go in. */
    CP_TEAM_ENTER: [];
  }
}

const TIPS: Record<number, string> = {
  [CopyState.Declined]: "cpcam01",
  [CopyState.Asked]: "cpcam02",
  [CopyState.Absent]: "cpcam03",
  [CopyState.NoVisit]: "cpcam08",
};

export class CpCopyMsgProxy extends MessageProxy {
  /** @param op A `CopyOp`. */
  static sendCopy(op: number): void {
    App.socket.sendArgs(CopyRequest.act, op);
  }

  protected override addEvent(): void {
    this.listen(CopyPush.change, this.__cpCopyFrequencyHandler);
  }

  private __cpCopyFrequencyHandler({ marr_m_c, marr_m_c_buy, res, lay, fought, best, ends }: CopyChange): void {
    const { cp } = App;
    // A missing field keeps the stored value, while 0 is taken over, since `??` passes on only for
    // null and undefined.
    cp.cpCopyCount = marr_m_c ?? cp.cpCopyCount;
    cp.cpCopyCanBuy = marr_m_c_buy ?? cp.cpCopyCanBuy;
    cp.cpCamInfo.fought = fought ?? cp.cpCamInfo.fought;
    cp.cpCamInfo.best = best ?? cp.cpCamInfo.best;
    cp.camOverTime = ends ?? cp.camOverTime;
    if (lay !== undefined) {
      cp.cpCamInfo.pass = lay;
      // Counts the pushes that name a floor, so that the running dungeon can tell them from other
      // changes.
      cp.cpCamInfo.jumpCount++;
    }
    // Compared with undefined because `Declined` is 0 and would be lost in a plain truth test.
    if (res !== undefined) this.updateState(res);
    DispatcherManager.dispatch(GEvent.CP_COPY_FREQUENCY);
  }

  private updateState(state: number): void {
    const { cp } = App;
    const tip = TIPS[state];
    if (tip) showTip(tip);
    // `NoVisit` only shows its tip. Storing it would overwrite, for example, an `Invited` state
    // that the queued question still checks.
    if (state !== CopyState.NoVisit) cp.cpCamInfo.state = state;
    if (state === CopyState.Invited) this.answerPartner();
    if (state !== CopyState.Entered) return;
    // Sent before the map changes, so that the dungeon's popup closes first.
    DispatcherManager.dispatch(GEvent.CP_TEAM_ENTER);
    enterMap(StaticData.CP_CAM_MAP, [UIConst.CPFRAME, CpPage.Couple]);
  }

  private answerPartner(): void {
    // The end is a fixed server second, so time spent waiting in the queue counts towards the 60
    // seconds.
    App.aqueue.addAction(InvitationAction, {
      endSecond: App.clock.serverSecond + INVITATION_SECONDS,
      answer: (accepts) => CpCopyMsgProxy.sendCopy(accepts ? CopyOp.Accept : CopyOp.Decline),
    });
  }
}
