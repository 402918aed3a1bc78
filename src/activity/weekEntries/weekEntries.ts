import { App } from "@/core/App";
import { activityRedPoint } from "../frame/activityRedPoint";
import { isWithinReach } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import type { FunnyVo } from "../model/FunnyVo";

/** A linked activity is written as its entry group times this, plus its type. */
const GROUP_FACTOR = 100_000;

export const WEEK_ENTRIES = [
  ActivityType.WeekEntry1,
  ActivityType.WeekEntry2,
  ActivityType.WeekEntry3,
  ActivityType.WeekEntry4,
  ActivityType.WeekEntry5,
] as const;

/** The running activity that a tier of a week entry names, if the player can take part. */
export function linkedActivity(tier: FunnyBagVo): FunnyVo | undefined {
  const link = tier.getConditionInfo()?.value ?? 0;
  const activity = App.funny.getFunnyByP5AndType(link % GROUP_FACTOR, Math.floor(link / GROUP_FACTOR));
  return activity && isWithinReach(activity) ? activity : undefined;
}

export function checkWeekEnterRed(entry: FunnyVo | undefined): boolean {
  const linked = entry?.bagList.flatMap((tier) => linkedActivity(tier) ?? []) ?? [];
  return linked.some((activity) => !WEEK_ENTRIES.some((type) => type === activity.type) && activityRedPoint(activity));
}
