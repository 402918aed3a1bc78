/*
 * Decides whether the palace's festival has rewards to claim, for one tab or for either; without a
 * festival no tiers are found and the answer is no.
 */
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { tiersOfTab } from "./rules";

export const COMBINED_EVENTS: readonly EventName[] = ["FUNNY_TEMP_UPDATE", "FUNNY_USER_UPDATE"];

const checkCombLxRewardTogRed = (tab: number): boolean =>
  tiersOfTab(App.funny.getCombLxRewardVo(), tab).some(({ status }) => status === TierStatus.Claimable);

export const combinedChecks = {
  checkCombLxRewardTogRed,
  // The numbers are the tabs of `PalaceGoal`.
  checkCombLxLoginRed: (): boolean => [1, 2].some(checkCombLxRewardTogRed),
};
