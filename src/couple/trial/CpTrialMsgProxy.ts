/*
 * Carries the trial's messages both ways. Requests go out through `sendTrial`; the pushes for
 * standings and floors are stored on `App.cp` and then announced with the same event, while a
 * settled fight is only passed on.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type TrialDuel, TrialPush, TrialRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    CP_TRIAL_INFO: [];
    /** A fight of the trial was settled by a mop-up or a sweep. */
    FENGYAO_BATTLEINFO: [duel: TrialDuel];
  }
}

export class CpTrialMsgProxy extends MessageProxy {
  /** @param op A `TrialOp`. */
  static sendTrial(op: number, target: number): void {
    App.socket.sendArgs(TrialRequest.act, op, target);
  }

  protected override addEvent(): void {
    const { cp } = App;
    this.listen(TrialPush.info, (info) => {
      // Stored before the event goes out, because the event carries nothing and listeners read
      // `App.cp`.
      cp.trialInfo = info;
      DispatcherManager.dispatch(GEvent.CP_TRIAL_INFO);
    });
    this.listen(TrialPush.floors, (floors) => {
      cp.cpSweepInfo = floors;
      DispatcherManager.dispatch(GEvent.CP_TRIAL_INFO);
    });
    // Not kept anywhere here: the result reaches only those who listen at that moment.
    this.listen(TrialPush.duel, (duel) => DispatcherManager.dispatch(GEvent.FENGYAO_BATTLEINFO, duel));
  }
}
