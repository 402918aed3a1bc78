import { push, request } from "@/core/net/messages";

export const LEGEND_WEAPON_SWITCH = 506;
export const LEGEND_WEAPON_JUMP = 3221;
export const WEAPON_SOULS_JUMP = 50;
/** The pages of its screen. */
export const WeaponTab = { Weapon: 0, Souls: 1 } as const;
export const MOST_NAME_LENGTH = 12;

/** The master types of its rows in the upgrade table. */
export const LegendTrack = { Weapon: 386, Grade: 387, Step: 388, Soul: 389 } as const;

export interface LegendMainRecord {
  /** Above 0 once it is activated. */
  grd_1?: number;
  /** The shards that have gone into the activation. */
  exp_1?: number;
  /** Which of its appearances it has, from 1. */
  umk?: number;
  name?: string;
  cap?: number;
  ic: number;
}

export interface LegendGradeRecord {
  grd_1?: number;
  /** In all, from grade 0. */
  exp_1?: number;
  cap?: number;
}

export interface LegendStepRecord {
  grd_1?: number;
  cap?: number;
}

export interface LegendSoulRecord {
  /** A soul's grade, and the power of its card, by son type. */
  [grade: `grd_${number}`]: number | undefined;
  [power: `acgrd_${number}`]: number | undefined;
  cap?: number;
}

export const LegendOp = { Activate: 1, Step: 2, Feed: 3, Rename: 4, Look: 5 } as const;
/** The kind of operate result that says that the weapon has its new name. */
export const WEAPON_RENAMED = 17;
export const FeedMode = { One: 0, OneKey: 1 } as const;

export const LegendPush = {
  main: push<Partial<LegendMainRecord>>(1239),
  grade: push<LegendGradeRecord>(1240),
  step: push<LegendStepRecord>(1241),
  souls: push<LegendSoulRecord>(1242),
  renamed: push<Partial<LegendMainRecord>>(1243),
};

export const LegendRequest = {
  /** What the third and the fourth stand for depends on the `LegendOp`. */
  weapon: request<[op: number, sonType: number, mode: number, value: number[] | string | null, count?: number]>(1113),
  raiseSoul: request<[_: null, sonType: number]>(1114),
};
