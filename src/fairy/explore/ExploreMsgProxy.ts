/*
 * Links exploring with the server in both directions. Pushes are written into App.explore and then
 * announced as global events, while the static senders only post an operation with its arguments
 * and return nothing. Callers therefore learn the outcome from the events, not from the call. The
 * land god's looks go through the same proxy with a request of their own.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LandGodOp, LandGodPush, LandGodRequest } from "./landGod/protocol";
import { ExploreOp, type ExplorePlan, type ExploreProgress, ExplorePush, ExploreRequest } from "./protocol";

export class ExploreMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(ExplorePush.state, App.explore.exploreInfo, GEvent.EXPLORE_INFO);
    this.listen(ExplorePush.progress, this.onProgress);
    this.mirror(LandGodPush.stars, App.explore.landgod_StarInfo, GEvent.LANDGOD_INFO);
  }

  private onProgress(progress: ExploreProgress | undefined): void {
    if (!progress) return;
    // Taken before oto merges the push, so that the old grade can still be compared with the new
    // one.
    const before = App.explore.getExploreGrade();
    this.oto(progress, App.explore.eventInfo);
    // Going from 3 to 4 dispatches EXPLORE_UPGRADE with 4 and then the general event; a push that
    // repeats 4, or has no grd_1, dispatches the general one alone.
    if (progress.grd_1 && progress.grd_1 !== before) DispatcherManager.dispatch(GEvent.EXPLORE_UPGRADE, progress.grd_1);
    DispatcherManager.dispatch(GEvent.EXPLORE_GRADE_INFO);
  }

  static start(plan: ExplorePlan): void {
    App.socket.sendArgs(ExploreRequest.operate, ExploreOp.Start, 1, null, plan);
  }

  static claim(place: number): void {
    App.socket.sendArgs(ExploreRequest.operate, ExploreOp.Claim, place);
  }

  static finishNow(place: number): void {
    App.socket.sendArgs(ExploreRequest.operate, ExploreOp.Quick, place);
  }

  static actLandgod(sonType: number): void {
    App.socket.sendArgs(LandGodRequest.operate, LandGodOp.Activate, sonType);
  }

  static useLandgodSkin(sonType: number): void {
    App.socket.sendArgs(LandGodRequest.operate, LandGodOp.Show, sonType);
  }
}
