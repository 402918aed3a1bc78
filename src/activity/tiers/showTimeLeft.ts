import type { CountdownLabel } from "@/widgets/kit/CountdownLabel";
import { activityRedPoint } from "../frame/activityRedPoint";
import type { FunnyVo } from "../model/FunnyVo";

/** Tells how long an activity runs, and once that is over, for how long its rewards can be claimed or its page stays. */
export function showTimeLeft(label: CountdownLabel, activity: FunnyVo | undefined): void {
  const isOver = activity?.isProcessing === false;
  // Some pages hold rewards besides those of tiers, and only their dots know of them.
  const hasRewards = activity && (activity.hasReceiveBag || activityRedPoint(activity));
  const lingering = hasRewards ? "claims_left" : "page_left";
  label.set({ textKey: isOver ? lingering : "time_left", endSecond: activity?.countdownEnd });
}
