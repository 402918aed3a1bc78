import { App } from "@/core/App";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";

/** The tabs of a holiday. Its button, its red dot and its frame all read this list. */
export const holidayActivities = (group: number): FunnyVo[] =>
  App.funny
    .getHolidayFunnyListByP5(group)
    .filter((activity) => activity.type !== ActivityType.HolidayStages && isAllowed(activity));
