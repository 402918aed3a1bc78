import type { Param } from "@/core/config/rows";
import { push, request } from "@/core/net/messages";
import { DEMON_DISPLAY_SWITCH } from "@/guide/novice/protocol";

declare module "@/core/config/rows" {
  interface GiftPackTemp {
    /** Where the player gets on towards what the pack asks for. */
    p7?: Param;
  }
}

export const DemonSwitch = {
  Main: DEMON_DISPLAY_SWITCH,
  Charge: 133,
  Trial: 436,
  Shop: 437,
  Camp: 448,
  Feedback: 601,
  /** The button in the left bar. */
  Button: 606,
} as const;

/** The pages of all editions. The tabbed screen opens with a page's number less one. */
export const DemonPage = {
  Tasks: 1,
  Trial: 2,
  Camp: 3,
  Shop: 4,
  Charge: 5,
  Pass: 6,
  Feedback: 7,
  Draw: 8,
  Packs: 9,
  SixthFeedback: 10,
  Monkeys: 11,
  Magic: 12,
} as const;
export type DemonPage = (typeof DemonPage)[keyof typeof DemonPage];

/** The edition that has a hub and growth of its own. */
export const SIXTH_EDITION = 6;

export const DEMON_LUCK = 21;

/** The mark of a player who has been to the present edition. */
export const DEMON_CLICK = 11;

/** What is wanted of a task of the defence. */
export const DemonTask = { Node: 33001 } as const;

/** Pays for the draw; buys in the shop of the display; and feeds the monkeys. */
export const DemonGoods = { gourd: 330_000_001, soul: 330_000_002, peach: 330_000_003 } as const;

export interface DemonDisplayInfo {
  /** The number of the edition. */
  c: number;
  /** In server seconds. Between two editions these are the next one's. */
  ac_t: number;
  end_t: number;
  /** 1 once the player has been online long enough for the display to open. */
  dr: 0 | 1;
  /** The seconds for which the player had been online today when this was sent. */
  olt: number;
  /** The ids of the claimed rewards for finished tasks. */
  m: readonly number[];
  /** The floors of the camp that have been cleared. */
  f: number;
}

/** What has been paid during the edition, in yuan, and the ids of the rewards claimed for that. */
export interface DemonChargeInfo {
  m: number;
  g: readonly number[];
}

export interface MonkeyState {
  grade: number;
  star: number;
}

/** What grows in the sixth edition, and stays for good. Whatever is not activated is missing. */
export interface DemonGrowth {
  monkeys: Record<number, MonkeyState>;
  /** The stars of the magical powers. */
  magic: Record<number, number>;
}

export interface DemonGrowthInfo extends DemonGrowth {
  /** How much of the monkeys' food the player has. */
  is: number;
}

/** The chapter of the defence, and the last node held: 1,000 times its chapter, plus its number within that. */
export interface DemonDefence {
  c: number;
  r: number;
}

export const DemonPush = {
  display: push<DemonDisplayInfo>(1107),
  charge: push<DemonChargeInfo>(925),
  growth: push<DemonGrowthInfo>(1348),
  defence: push<DemonDefence>(537),
};

export const DemonOp = { SweepFloor: 1, Refresh: 4, ClaimReward: 5 } as const;
export type DemonOp = (typeof DemonOp)[keyof typeof DemonOp];

export const GrowthOp = { Grade: 1, Star: 2, Activate: 3, ActivateMagic: 4, StarMagic: 5 } as const;
export type GrowthOp = (typeof GrowthOp)[keyof typeof GrowthOp];

export const DemonRequest = {
  display: request<
    | [op: typeof DemonOp.SweepFloor, mapId: number]
    | [op: typeof DemonOp.Refresh]
    | [op: typeof DemonOp.ClaimReward, tid: number]
  >(1019),
  charge: request<[null, tid: number]>(892),
  grow: request<[op: GrowthOp, sonType: number]>(1178),
};

/** Measures the stars of a magical power, or of all together when none is named. */
export const MAGICAL_STAR_CONDITION = 142;
