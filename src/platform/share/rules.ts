import type { ShareInfo } from "../bridge/protocol";
import type { ShareProgress } from "./protocol";

export const REWARDED_SHARES_A_DAY = 3;
export const REBATE_PER_YUAN = 1;

export function canClaimShare({ count, award }: ShareInfo): boolean {
  return award < Math.min(count, REWARDED_SHARES_A_DAY);
}

/** How many friends have reached the threshold in what that type of task measures. */
export function getTaskProgress(progress: ShareProgress, type: number, threshold: number): number {
  return Object.values(progress[type] ?? {}).filter((reached) => reached >= threshold).length;
}
