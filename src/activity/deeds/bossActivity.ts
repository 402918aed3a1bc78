/*
 * Searches the activities in list order and returns the first that is running, within reach, has
 * an unmet tier asking for bosses, and can be shown, either by its page's own open or by being
 * listed under its p5.
 */
import { App } from "@/core/App";
import { activityPageOf } from "../frame/activityPages";
import { isWithinReach, listedActivities } from "../frame/listedActivities";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";
import { Deed } from "./rules";

/** A running activity that the next beaten boss brings further. */
export function bossActivity(): FunnyVo | undefined {
  return App.funny.allList.find(
    (activity) =>
      activity.isProcessing &&
      isWithinReach(activity) &&
      activity.bagList.some((tier) => tier.status === TierStatus.Unmet && tier.getConditionInfo()?.p6 === Deed.Boss) &&
      (activityPageOf(activity.type).open || listedActivities(activity.p5).includes(activity)),
  );
}
