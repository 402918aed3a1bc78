import { App } from "@/core/App";
import { readActivityLink } from "@/core/links/activityLinks";
import type { RedDot } from "@/core/redpoint/RedDot";
import { activitiesDot } from "../frame/activityRedPoint";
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

/** An entry that is named by another has a button, and so a dot, of its own. */
function callingActivities(entry: FunnyVo | undefined): FunnyVo[] {
  const linked = entry?.bagList.flatMap((tier) => linkedActivity(tier) ?? []) ?? [];
  return linked.filter((activity) => !WEEK_ENTRIES.some((type) => type === activity.type));
}

export const weekEntryDot = (entry: () => FunnyVo | undefined): RedDot =>
  activitiesDot(() => callingActivities(entry()));

export const checkWeekEnterRed = (entry: FunnyVo | undefined): boolean => weekEntryDot(() => entry).check();
