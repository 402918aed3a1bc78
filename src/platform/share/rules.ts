import type { ShareInfo } from "../bridge/protocol";
import type { ShareProgress } from "./protocol";

export const REWARDED_SHARES_A_DAY = 3;
export const REBATE_PER_YUAN = 1;

/** How many of today's shares wait for their reward. */
export const sharesToReward = ({ count, award }: ShareInfo): number =>
  Math.max(0, Math.min(count, REWARDED_SHARES_A_DAY) - award);

export const canClaimShare = (info: ShareInfo): boolean => sharesToReward(info) > 0;

/** How many friends have reached the threshold in what that type of task measures. */
export function getTaskProgress(progress: ShareProgress, type: number, threshold: number): number {
  return Object.values(progress[type] ?? {}).filter((reached) => reached >= threshold).length;
}
