import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { singleton } from "@/core/utils/singleton";
import type { WeekPackData } from "./protocol";
import { bigRewardOfDay, DayStatus, isTrackOpen, isWeekOver, rewardsOfDay, statusOfDay } from "./rules";

/** The login rewards of the first week, on a normal and an SVIP track. */
export class WeekPackManager {
  readonly weekPackData: WeekPackData = { ld: 0, os: 0, vs: 0 };

  readonly getBigReward = bigRewardOfDay;

  static get instance(): WeekPackManager {
    return singleton(WeekPackManager);
  }

  getLoginDay(_svip: boolean): number {
    return this.weekPackData.ld;
  }

  /** The day that a page opens on: the latest that is not claimed, or else the next. */
  getCanCompDay(svip: boolean): number {
    const lastDay = StaticData.WEEK_PACK_DAY;
    const { ld } = this.weekPackData;
    for (let day = Math.min(lastDay, ld); day > 0; day--) {
      if (this.getStatusByDay(day, svip) === DayStatus.Claimable) return day;
    }
    return Math.min(lastDay, ld + 1);
  }

  getStatusByDay(day: number, svip: boolean): DayStatus {
    return statusOfDay(this.weekPackData, day, svip);
  }

  /** Whether the player can take the day's reward now. */
  isDue(day: number, svip: boolean): boolean {
    return this.getStatusByDay(day, svip) === DayStatus.Claimable && isTrackOpen(svip, App.vip.svipGrade);
  }

  isOver(): boolean {
    return isWeekOver(this.weekPackData);
  }

  getRewardsByDay(day: number, svip: boolean): GoodsInfo[] {
    return GoodsInfo.listOf(rewardsOfDay(day, svip));
  }
}
