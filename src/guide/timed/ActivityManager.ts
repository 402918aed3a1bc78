import { serverClock } from "@/core/time/ServerClock";
import type { DailyRecharge, TimedActivity } from "./protocol";

/** The activities that open at set times of the day (`App.activity`). */
export class ActivityManager {
  readonly evDayReChgVO: DailyRecharge = { yuan: 0, claimed: 0 };
  timeActivityList: TimedActivity[] = [];
  /** By activity, whether its opening has been announced. */
  readonly isOpenedDic: Record<number, boolean> = {};

  getOpenActs(): number[] {
    const now = serverClock.serverSecond;
    return this.timeActivityList.filter(({ start, end }) => start <= now && now < end).map(({ id }) => id);
  }
}
