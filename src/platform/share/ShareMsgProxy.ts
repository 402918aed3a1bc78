/*
 * Carries share messages between the server and App.share. Each push is first written to the share
 * model and then announced by an event, so that listeners reading App.share find the new values.
 * The static methods only send claims and change nothing in the model.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SharePush, ShareRequest } from "./protocol";

/** The share tasks and the rebate. */
export class ShareMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { share } = App;
    this.listen(SharePush.progress, (progress) => {
      share.progTime = GApp.timer;
      share.checkTaskProgress(progress);
      DispatcherManager.dispatch(GEvent.SHARE_TASK_UPDATE);
    });
    this.listen(SharePush.rebate, (rebate) => {
      share.rebateTime = GApp.timer;
      // A push may hold just one of total and taken. The merge goes into the existing rebateInfo
      // object, which the model never replaces.
      this.oto(rebate, share.rebateInfo);
      DispatcherManager.dispatch(GEvent.SHARE_REDBAG_UPDATE);
    });
    this.listen(SharePush.awards, ({ rr, av, ar }) => {
      share.checkTaskComplete(rr);
      // A field left out of the push keeps its last value, while a 0 is taken over, since ?? falls
      // back only on null and undefined.
      share.activeValue = av ?? share.activeValue;
      share.activeAward = ar ?? share.activeAward;
      DispatcherManager.dispatch(GEvent.SHARE_TASK_UPDATE);
    });
  }

  static claimTask(tid: number): void {
    App.socket.sendArgs(ShareRequest.claimTask, tid);
  }

  static claimActivity(): void {
    App.socket.sendArgs(ShareRequest.claimActivity);
  }

  static claimRebate(): void {
    App.socket.sendArgs(ShareRequest.claimRebate);
  }
}
