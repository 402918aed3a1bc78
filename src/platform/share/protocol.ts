import { push, request } from "@/core/net/messages";

declare module "@/core/config/rows" {
  interface ShareTaskTemp {
    tid: number;
    type: number;
    /** How many invited friends it takes, and what each must have reached. */
    value: number;
    p1: number;
    reward: string;
    /** The client notes the player's progress, and whether the task is claimed, on the row. */
    prog?: number;
    isComp?: boolean;
  }
}

/** What a task measures in each invited friend. */
export const ShareTaskType = { FriendLevel: 1, FriendChapter: 2 } as const;

/** By task type and then by friend, what that friend has reached. */
export type ShareProgress = Record<number, Record<number, number>>;

/** The premium currency that the friends' charges have earned, and how much of it has been taken. */
export interface ShareRebate {
  total: number;
  taken: number;
}

/** The name under which progress and rebate are asked for. */
export const SHARE_UI_DATA = "share";

export const SharePush = {
  progress: push<ShareProgress>(630),
  rebate: push<Partial<ShareRebate>>(631),
  /** The claimed tasks by id, the days on which friends have played, and the awards that these have earned. */
  awards: push<{ rr?: Record<number, number>; av?: number; ar?: number }>(793),
};

export const ShareRequest = {
  claimTask: request<[tid: number]>(30201),
  claimRebate: request(30202),
  claimActivity: request(30203),
};
