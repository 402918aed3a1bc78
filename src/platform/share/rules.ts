import type { ShareInfo } from "../bridge/protocol";
import type { ShareProgress } from "./protocol";

export const REWARDED_SHARES_A_DAY = 3;
export const REBATE_PER_YUAN = 1;
/** In days on which an invited friend has played. */
export const ACTIVITY_FOR_AWARD = 10;
/** The preview of what it earns. */
export const ACTIVITY_PRIZE = "509_9";

/** How many of today's shares wait for their reward. */
export const sharesToReward = ({ count, award }: ShareInfo): number =>
  Math.max(0, Math.min(count, REWARDED_SHARES_A_DAY) - award);

export const canClaimShare = (info: ShareInfo): boolean => sharesToReward(info) > 0;

/** The activity of friends for which no award has been taken yet. */
export const activityLeft = (value: number, awards: number): number => value - awards * ACTIVITY_FOR_AWARD;

/** How many friends have reached the threshold in what that type of task measures. */
export function getTaskProgress(progress: ShareProgress, type: number, threshold: number): number {
  return Object.values(progress[type] ?? {}).filter((reached) => reached >= threshold).length;
}
