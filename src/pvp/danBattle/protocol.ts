import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { PersonCard, Portrait } from "@/social/people/PersonCard";

/** The scene type of its map. */
export const DAN_SCENE = 12;
export const DAN_JUMP = 32611;
export const DAN_UI_DATA = "danbattle";
export const DAN_TICKET = 500_402_100;
/** What tells its effect apart from those of other tickets. */
export const DAN_TICKET_KIND = 32611;

/** Somebody of the player's dan. */
export interface DanRival extends PersonCard {
  rank: number;
  /** The player is so much stronger that no fight is needed. */
  sweep?: boolean;
}

/** How a fight has moved the player. */
export interface DanRecord extends Portrait {
  ll: number;
  /** The places gained, or lost when negative. */
  rank: number;
}

export interface DanBattleInfo {
  /** The player's dan, and the rank in it; without one the player is not on its list yet. */
  ll?: number;
  rk?: number;
  /** The fights left today, and those bought. */
  count: number;
  bought: number;
  /** When the period ends, in milliseconds of server time. */
  et: number;
  /** The first place as `rp_0`, then the others whom the player may challenge. */
  rfs: Record<string, DanRival>;
  /** The newest first. */
  rks: DanRecord[];
  /** The best dan ever reached, and the best rank in it; 0 for none. */
  hhl: number;
  hh: number;
  /** The claimed rewards for steps. */
  reach_status: Record<number, 1>;
  /** Set where the player is told of a new rank. */
  window?: 1;
}

/** A refused challenge: the rival has moved, or is in a fight. */
export const DanRefusal = { Moved: 1, Busy: 2 } as const;

export const DanPush = {
  info: push<Partial<DanBattleInfo>>(1069),
  opponent: push<RobotPayload | { state: number }>(1070),
};

/** The value is a rank for a challenge or a sweep, 1 or 2 for a result, and a count for a purchase. */
export const DanOp = { Challenge: 1, Report: 2, Sweep: 3, Buy: 4 } as const;

export const DanRequest = {
  act: request<[op: number, value: number, uid?: number]>(1003),
  claimStep: request<[null, tid: number]>(1044),
};
