/*
 * Carries the timed activities' messages: static senders write requests to the socket, and the
 * listeners set up in `addEvent` copy pushes into `App.activity`. The senders return nothing, so a
 * caller sees a result only once a push has changed that model.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DailyAwardOp, TimedActivityPush, TimedActivityRequest } from "./protocol";

export class ActivityMsgProxy extends MessageProxy {
  static getAward(): void {
    App.socket.sendArgs(TimedActivityRequest.dailyAward, DailyAwardOp.Claim);
  }

  static getDayCount(value: number): void {
    App.socket.sendArgs(TimedActivityRequest.dailyAward, DailyAwardOp.DayCount, value);
  }

  static takeGift(code: string): void {
    // The code is the fourth argument of this request, so three nulls hold the places before it.
    App.socket.sendArgs(TimedActivityRequest.takeGift, null, null, null, code);
  }

  protected override addEvent(): void {
    this.mirror(TimedActivityPush.dailyRecharge, App.activity.evDayReChgVO, GEvent.ACTIVITY_DAYLY);
    this.listen(TimedActivityPush.list, (payload) => {
      if (!payload) return;
      App.activity.timeActivityList = payload.time;
      DispatcherManager.dispatch(GEvent.TIME_ACTIVITY);
    });
    this.listen(TimedActivityPush.opened, (payload) => {
      // Marking the activity here makes `announceBosses` skip it until the day's marks are
      // cleared.
      if (payload && payload.type !== StaticData.DAILY_ACTIVITY_113) App.activity.isOpenedDic[payload.type] = true;
    });
  }
}
