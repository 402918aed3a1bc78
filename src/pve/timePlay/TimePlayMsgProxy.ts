/*
 * Carries the traffic of the three worlds both ways. Incoming pushes update the state held by
 * `App.timeplay` and raise global events; outgoing requests are sent by static methods that return
 * nothing, so a caller gets no answer from the call itself.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { HitOp, TimePush, TimeRequest, TravelOp } from "./protocol";

/** The messages of the three worlds. */
export class TimePlayMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { camps, timeTravelInfo } = App.timeplay;
    this.mirror(TimePush.camps, camps.expeditionInfo, GEvent.TIMECAMP_INFO);
    this.mirror(TimePush.travel, timeTravelInfo, GEvent.TIMETRAVEL_INFO);
    // The whole selection is replaced, so read `App.timeplay.upInfo` anew instead of keeping a
    // reference. The assignment comes before the dispatch so that listeners find the new slots.
    this.listen(TimePush.upInfo, (info) => {
      App.timeplay.upInfo = info;
      DispatcherManager.dispatch(GEvent.TIME_PLAY_UP_INFO);
    });
  }

  /** @param op An `UpOp`. */
  static sendTimePlay(op: number, value: number): void {
    App.socket.sendArgs(TimeRequest.up, op, value);
  }

  /**
   * The request keeps null in its first place; the camp id has to come second.
   */
  static goTimecampKO(campId: number): void {
    App.socket.sendArgs(TimeRequest.sweepCamp, null, campId);
  }

  static collectOutput(world: number): void {
    App.socket.sendArgs(TimeRequest.collect, world);
  }

  static hitBoss(campId: number): void {
    App.socket.sendArgs(TimeRequest.hit, HitOp.Hit, campId);
  }

  static claimFloor(campId: number): void {
    App.socket.sendArgs(TimeRequest.travel, TravelOp.Claim, campId);
  }

  static sweepBoss(campId: number): void {
    App.socket.sendArgs(TimeRequest.travel, TravelOp.Sweep, campId);
  }

  /** Asks for the bosses of the season that has begun. */
  static askForSeason(): void {
    App.socket.sendArgs(TimeRequest.travel, TravelOp.Ask);
  }
}
