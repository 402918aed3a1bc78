/*
 * Answers four red-point questions from the activity records in `App.funny`, and adds their
 * signatures to the shared `RedPointChecks`. The login-gift check goes through `isWindowOpen`, the
 * two online checks through `isOnlineRewardDue`, and both helpers first rule out a tier that is
 * claimed out.
 */
import { App } from "@/core/App";
import type { RedPointChecks } from "@/core/redpoint/RedPointUtils";
import { ActivityType } from "./ActivityType";
import type { FunnyBagVo } from "./FunnyBagVo";
import type { FunnyVo } from "./FunnyVo";
import { isClaimedOut, isInWindow } from "./rules";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** The activity has a tier to claim. */
    funnyTogBtnRed(activity: FunnyVo): boolean;
    /** The window of an unclaimed gift of this entry group is open. */
    checkLoginDayGiftRP(group: number): boolean;
    checkOnlineRp(): boolean;
    checkSuperDiscountRP(): boolean;
  }
}

function isWindowOpen(tier: FunnyBagVo): boolean {
  const window = tier.getConditionInfo();
  // Both ends belong to the window: with `p1` 100 and `p2` 200, second 200 is open and 201 is not.
  // A tier without condition info is never open.
  return !isClaimedOut(tier) && !!window && isInWindow(window, App.clock.todaySecond);
}

function isOnlineRewardDue(tier: FunnyBagVo | undefined): boolean {
  return !!tier && !isClaimedOut(tier) && App.funny.getOnlineRemaining(tier) === 0;
}

export const activityRedPoints: Partial<RedPointChecks> = {
  funnyTogBtnRed: (activity) => activity.hasReceiveBag,
  checkLoginDayGiftRP: (group) =>
    App.funny.getLoginDayGiftListByP5(group).some(({ bagList }) => bagList.some(isWindowOpen)),
  checkOnlineRp: () => App.funny.getOnlineBagVo()?.bagList.some(isOnlineRewardDue) ?? false,
  checkSuperDiscountRP: () => isOnlineRewardDue(App.funny.getBannerOnlineBagData(ActivityType.SuperDiscount)),
};
