import { App } from "@/core/App";
import { readActivityLink } from "@/core/links/activityLinks";
import { activityRedPoint } from "../frame/activityRedPoint";
import { isWithinReach } from "../frame/listedActivities";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import type { FunnyVo } from "../model/FunnyVo";
import { WEEK_ENTRIES } from "./rules";

/** The running activity that a tier of a week entry names, if the player can take part. */
export function linkedActivity(tier: FunnyBagVo): FunnyVo | undefined {
  const { group, type } = readActivityLink(tier.getConditionInfo()?.value ?? 0);
  const activity = App.funny.getFunnyByP5AndType(type, group);
  return activity && isWithinReach(activity) ? activity : undefined;
}

export function checkWeekEnterRed(entry: FunnyVo | undefined): boolean {
  const linked = entry?.bagList.flatMap((tier) => linkedActivity(tier) ?? []) ?? [];
  return linked.some((activity) => !WEEK_ENTRIES.some((type) => type === activity.type) && activityRedPoint(activity));
}
