import { App } from "@/core/App";
import { isButtonDue } from "@/mainui/isButtonDue";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { funnyType } from "../buttons/activityPages";
import { ActivityType } from "../model/ActivityType";
import { hasTrait } from "../model/activityTraits";
import type { FunnyVo } from "../model/FunnyVo";
import { activityPageOf } from "./activityPages";

/** The tabs of an entry group, in order. Its button, its red dot and its frame all read this list. */
export function listedActivities(group: number): FunnyVo[] {
  const activities = App.funny.getFunnyListByP5(group).filter(hasTab);
  // One page shows all rebates.
  const rebates = isChargingOpen() ? App.funny.getRebateFunnys(group).slice(0, 1) : [];
  return [...activities, ...rebates].sort((a, b) => a.sort - b.sort);
}

/** What is about paying shows only where paying is allowed. */
export const isAllowed = (activity: FunnyVo): boolean => !App.funny.isRelationRecharge(activity) || isChargingOpen();

/** For activities that have a tab and a dot of their own. */
export const ifAllowed = (activity: FunnyVo | undefined): FunnyVo | undefined =>
  activity && isAllowed(activity) ? activity : undefined;

/** Whether the player can take part yet. Until then nothing announces the activity. */
export function isWithinReach(activity: FunnyVo): boolean {
  const { isOpen = ({ p5 }) => isButtonDue("top", funnyType(p5)) } = activityPageOf(activity.type);
  return isAllowed(activity) && isOpen(activity);
}

function hasTab(activity: FunnyVo): boolean {
  const { type } = activity;
  if (hasTrait(type, "apart") || !isAllowed(activity)) return false;
  return type !== ActivityType.SummonTasks || !!App.funny.getExistFunnyVoByType(ActivityType.SummonDays);
}
