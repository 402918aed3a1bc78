import { push, request } from "@/core/net/messages";
import { RankType } from "@/social/ranks/RankType";
import type { CampProgress } from "../outputCamps/rules";

/** The worlds behind the space-time door. */
export const TIME_WORLDS = [1, 2, 3] as const;
export type TimeWorld = (typeof TIME_WORLDS)[number];

/** The functions of each world. */
export const CAMP_SWITCHES: Readonly<Record<TimeWorld, number>> = { 1: 418, 2: 412, 3: 415 };
export const BOSS_SWITCHES: Readonly<Record<TimeWorld, number>> = { 1: 410, 2: 413, 3: 416 };
export const TimeSwitch = { Up: 423, Output: 495 } as const;

/** The ranking list of each world's boss, by the damage of a season. */
export const BOSS_RANKS: Readonly<Record<TimeWorld, RankType>> = {
  1: RankType.TIMETRAVEL_RANK,
  2: RankType.TIMETRAVEL_RANK_2,
  3: RankType.TIMETRAVEL_RANK_3,
};

/** Asks for so many finished tasks of the door. */
export const DOOR_TASKS = 32341;
/** Ask for so many floors cleared in the camps of a world. */
export const FLOOR_CONDITIONS: Readonly<Record<TimeWorld, number>> = { 1: 131, 2: 132, 3: 133 };
/** The go-to links to the door, and to the camps behind it. */
export const TIME_JUMP = 32340;
export const TIME_CAMPS_JUMP = 32342;
/** The master type of what opens the slots of the up selection. */
export const UP_SLOTS = 123;
/** The comments on the bosses. */
export const TIME_COMMENTS = 6;
/** Takes on a boss once. */
export const TIME_TICKET = 310701231;

/** The pages of a boss: struck by taps, or fought. */
export const TimeBossTab = { Hits: 0, Fight: 1 } as const;

export interface UpInfo {
  /** The companion in each slot, by son type. */
  k?: Partial<Record<number, number>>;
  /** By how much they raise the camps' output, in per mille. */
  pre?: number;
}

export interface TimeBossRecord {
  /** The floor to beat, from 1; beyond the last once all are behind the player. */
  l: number;
  hp: number;
  mhp: number;
  /** The most damage done in one fight. */
  best: number;
}

export interface TimeTravel {
  /** The end of the season, in milliseconds. */
  etime: number;
  /** By map id. */
  b: Record<number, TimeBossRecord>;
}

export const TimePush = {
  camps: push<CampProgress>(1091),
  upInfo: push<UpInfo>(1147),
  travel: push<TimeTravel>(1220),
};

export const UpOp = { Up: 2, Down: 3 } as const;
export const TravelOp = { Claim: 1, Sweep: 2, Ask: 4 } as const;
export const HitOp = { Hit: 1 } as const;

export const TimeRequest = {
  /** Clears the next floor of a camp by power alone. */
  sweepCamp: request<[null, campId: number]>(1009),
  /** A `TravelOp`, and the boss's camp if it is about one. */
  travel: request<[op: number, campId?: number]>(1015),
  /** An `UpOp` with a companion's son type, or with the slot to empty. */
  up: request<[op: number, value: number]>(1046),
  /** A `HitOp`, and the boss's camp for a hit. */
  hit: request<[op: number, campId?: number]>(1101),
  collect: request<[world: number]>(32340),
};
