import { push, request } from "@/core/net/messages";
import type { CostKind, DrawSource } from "@/draw/shared/protocol";

export const MoonSwitch = {
  Wheel: 366,
  TimeTreasure: 367,
  Upgrade: 368,
  Draw: 369,
  Packs: 370,
  Track: 371,
} as const;

/** Its row of the luck table. */
export const MOON_LUCK = 3;
/** The wheel has no such row, so its prizes go by a number above them. */
export const MOON_WHEEL: DrawSource = 160;
export const MOON_JUMP = 33180;
export const MOON_PACK_JUMP = 33189;
/** Asks for draws made since the present track began. */
export const MOON_DRAWS_CONDITION = 58;

export const MoonGoods = { ticket: 303100003, wheelCoin: 310415031 } as const;

/** The master types of its gift packs. */
export const MoonPack = { Week: 67, TimeTreasure: 68, Upgrade: 69, Vip: 70, Track: 71 } as const;

/** The two rewards of a goal of the track. */
export const TrackReward = { Vip: 1, Free: 2 } as const;
export type TrackReward = (typeof TrackReward)[keyof typeof TrackReward];

export interface MoonTrackRecord {
  /** The son type of its goals; 0 while there is no track. */
  type: number;
  draws: number;
  vip: boolean;
  /** The goals whose reward has been taken. */
  taken: Record<TrackReward, number[]>;
  /** The server second at which the next track begins. */
  end: number;
}

/** The second at which a schedule of packs began. */
export interface ScheduleStart {
  fac?: number;
}

export interface MoonBoxRecord {
  suit?: number;
  /** By suit: the index of the grand prize that the player has chosen there. */
  grand?: Partial<Record<number, number>>;
  /** The suits that are unlocked. */
  p4?: number[];
  /** The present chance of the grand prize, in per cent. */
  p5?: number;
  /** The son type of this week's packs, and the server second at which others take their place. */
  packs?: number;
  mvg_nexttime_67?: number;
  timeTreasure?: ScheduleStart;
  moonUpgrade?: ScheduleStart;
  track?: MoonTrackRecord;
}

/** By suit: the places of the wheel whose prizes have been won. */
export type MoonWheelRecord = Partial<Record<number, number[]>>;

export const MoonOp = { Suit: 1, Grand: 2, Draw: 3 } as const;
export const PanelOp = { Refresh: 3, Unlock: 4 } as const;
export const WheelOp = { Spin: 1, Reset: 2 } as const;

export const MoonPush = {
  /** Holds the keys that have changed. */
  box: push<MoonBoxRecord>(1122),
  wheel: push<MoonWheelRecord>(1123),
};

export const MoonRequest = {
  box: request<
    | [op: typeof MoonOp.Suit, suit: number]
    | [op: typeof MoonOp.Grand, index: number]
    | [op: typeof MoonOp.Draw, kind: CostKind, count: number, type: typeof MOON_LUCK]
  >(1025),
  panel: request<[op: (typeof PanelOp)[keyof typeof PanelOp]]>(1030),
  reward: request<[reward: TrackReward, packId: number]>(1026),
  wheel: request<[null, op: (typeof WheelOp)[keyof typeof WheelOp]]>(1027),
};
