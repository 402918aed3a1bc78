/*
 * Registers the page that gathers the rebates of a group, and a red point check that other code
 * can call by group number. The page's dot uses the same check, so both agree.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a rebate of the entry group can be claimed. */
    checkRebateRedPoint(group: number): boolean;
  }
}

/**
 * One claimable rebate lights the whole group; a group without rebates gives false.
 */
const checkRebateRedPoint = (group: number) =>
  App.funny.getRebateFunnys(group).some(({ hasReceiveBag }) => hasReceiveBag);

export default defineFeature({
  register() {
    addRedPointChecks({ checkRebateRedPoint });
    addActivityPages({
      [ActivityType.Rebate]: {
        page: lazyPage("RebateView", () => import("./views/RebateView")),
        redDot: ({ p5 }) => checkRebateRedPoint(p5),
      },
    });
  },
});
