/*
 * Registers the carnival's page, and a red-dot check for a single day that other code can call
 * with the day's number.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { TierStatus } from "../model/protocol";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a task of this day of the carnival can be claimed. */
    checkQMKHOneDayRp(day: number): boolean;
  }
}

/**
 * A tier counts only if the `p5` of its condition is that day and its status is `Claimable`.
 * Without a carnival the list is empty, and the answer is false.
 */
function checkQMKHOneDayRp(day: number): boolean {
  const tiers = App.funny.getExistFunnyVoByType(ActivityType.Carnival)?.bagList ?? [];
  return tiers.some((tier) => tier.getConditionInfo()?.p5 === day && tier.status === TierStatus.Claimable);
}

export default defineFeature({
  register() {
    addRedPointChecks({ checkQMKHOneDayRp });
    addActivityPages({
      [ActivityType.Carnival]: { page: lazyPage("QuanMingKHView", () => import("./views/QuanMingKHView")) },
    });
  },
});
